import type { ReactNode } from 'react';
import classes from './RvBottomBar.module.css';

interface RvBottomBarProps {
  children: ReactNode;
  /** How much of the screen it may cover before it scrolls, from 0 to 1. */
  maxHeightFraction?: number;
  dataKey?: string;
}

/** Holds a page's own actions at its bottom edge. */
export function RvBottomBar({ children, maxHeightFraction, dataKey }: RvBottomBarProps) {
  const maxHeight = maxHeightFraction === undefined ? undefined : `${maxHeightFraction * 100}dvh`;
  return (
    <div className={classes.bar} style={{ maxHeight }} data-key={dataKey} data-keep-clear>
      {children}
    </div>
  );
}
