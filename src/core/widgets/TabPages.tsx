import { type ReactNode, use, useEffect, useRef, useState } from 'react';
import { StackItemContext } from '../router/AppContext';
import { AppMotion } from '../theme/AppMotion';
import classes from './TabPages.module.css';

const FADE_MS = 200;

interface TabPagesProps {
  tab: number;
  /** Whether a page of another tab fades in over the former one. */
  fades: boolean;
  children: ReactNode;
}

/** Shows the page of a tab. Within one tab, pages simply follow each other. */
export function TabPages({ tab, fades, children }: TabPagesProps) {
  const page = { tab, children, item: use(StackItemContext) };
  const last = useRef(page);
  const [state, setState] = useState<{ tab: number; former?: typeof page }>({ tab });
  if (state.tab !== tab) setState({ tab, former: fades && !AppMotion.reduceMotion() ? last.current : undefined });
  useEffect(() => {
    last.current = page;
  });

  const { former } = state;
  useEffect(() => {
    if (!former) return;
    const timer = setTimeout(() => setState({ tab }), FADE_MS);
    return () => clearTimeout(timer);
  }, [former, tab]);

  return [former, page].map(
    (each) =>
      each && (
        <div
          key={`tab-${each.tab}`}
          className={[classes.page, former && (each === former ? classes.leaving : classes.entering)].join(' ')}
          data-covered={each === former || undefined}
        >
          <StackItemContext value={each.item}>{each.children}</StackItemContext>
        </div>
      ),
  );
}
