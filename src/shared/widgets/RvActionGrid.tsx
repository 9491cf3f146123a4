import type { ReactNode } from 'react';
import classes from './RvActionGrid.module.css';

interface RvActionGridProps {
  children: ReactNode;
  spacing?: number;
  dataKey?: string;
}

/** Equal tiles, three to a row. */
export function RvActionGrid({ children, spacing = 8, dataKey }: RvActionGridProps) {
  return (
    <div className={classes.grid} style={{ gap: spacing }} data-key={dataKey}>
      {children}
    </div>
  );
}
