import { createContext, type ReactNode, use, useEffect, useRef } from 'react';
import { StackItemContext } from '~/core/router/AppContext';

/** The id that a page's title takes, so that the page is named after it. */
export const PageTitleId = createContext<string | undefined>(undefined);

interface PageTitleProps {
  children: ReactNode;
  /** Such as `rv-unseen`, where the look of the page says it. */
  className?: string;
}

/** The heading by which people know the page around, wherever it stands there. */
export function PageTitle({ children, className }: PageTitleProps) {
  const page = use(StackItemContext);
  const heading = useRef<HTMLHeadingElement>(null);
  useEffect(() => {
    if (page) page.title.state = heading.current!.textContent;
  });
  return (
    <h1 ref={heading} id={use(PageTitleId)} className={className}>
      {children}
    </h1>
  );
}
