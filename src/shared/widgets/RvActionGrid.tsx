import type { ReactNode } from 'react';
import classes from './RvActionGrid.module.css';

interface RvActionGridProps {
  children: ReactNode;
  spacing?: number;
  /** At least; in rem where it should grow with the text. */
  rowHeight?: string;
  dataKey?: string;
}

/** Equal tiles, three to a row. */
export function RvActionGrid({ children, spacing = 8, rowHeight, dataKey }: RvActionGridProps) {
  return (
    <div
      className={classes.grid}
      style={{ gap: spacing, gridAutoRows: rowHeight && `minmax(${rowHeight}, auto)` }}
      data-key={dataKey}
    >
      {children}
    </div>
  );
}
