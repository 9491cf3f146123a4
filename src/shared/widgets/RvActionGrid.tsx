import type { ReactNode } from 'react';
import classes from './RvActionGrid.module.css';

/** Equal tiles, three to a row. */
export function RvActionGrid({ children }: { children: ReactNode }) {
  return <div className={classes.grid}>{children}</div>;
}
