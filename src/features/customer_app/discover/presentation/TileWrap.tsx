import type { ReactNode } from 'react';
import classes from './TileWrap.module.css';

/** Small tiles, three to a row; in large text, two. */
export const TileWrap = ({ children, dataKey }: { children: ReactNode; dataKey: string }) => (
  <div className={classes.wrap} data-key={dataKey}>
    {children}
  </div>
);
