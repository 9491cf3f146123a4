import { type ReactNode, use, useMemo } from 'react';
import { StackItemContext } from '~/core/router/AppContext';
import { useLeaving } from '~/core/router/useLeaving';
import classes from './TabPages.module.css';

interface TabPagesProps {
  tab: number;
  /** Whether a page of another tab fades in over the former one. */
  fades: boolean;
  children: ReactNode;
}

/** Shows the page of a tab. Within one tab, pages simply follow each other. */
export function TabPages({ tab, fades, children }: TabPagesProps) {
  const item = use(StackItemContext);
  const pages = useMemo(() => [{ tab, children, item }], [tab, children, item]);
  const leaving = useLeaving(pages, (page) => page.tab);
  return [...leaving, ...pages].map((page, i) => (
    <div
      key={`tab-${page.tab}`}
      className={fades ? `${classes.page} ${classes.fading}` : classes.page}
      data-covered={i < leaving.length || undefined}
    >
      <StackItemContext value={page.item}>{page.children}</StackItemContext>
    </div>
  ));
}
