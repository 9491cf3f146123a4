import type { CSSProperties, ReactNode } from 'react';
import classes from './StatGrid.module.css';

interface StatGridProps {
  /** How many stand beside each other on a wide page. A phone has room for two, and for one in large text. */
  columns: number;
  children: ReactNode;
}

/** `StatCard`s of one height. */
export function StatGrid({ columns, children }: StatGridProps) {
  return (
    <div className={classes.grid} style={{ '--wide': columns } as CSSProperties}>
      {children}
    </div>
  );
}
