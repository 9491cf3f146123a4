import { Children, type ReactNode } from 'react';
import classes from './HorizontalStrip.module.css';

interface HorizontalStripProps {
  children: ReactNode;
  /** Of each part, at the usual text size. */
  width: number;
}

/** Parts side by side in a row that scrolls to the edges of the page, all as high as the highest. */
export function HorizontalStrip({ children, width }: HorizontalStripProps) {
  return (
    <ul className={classes.strip}>
      {Children.map(children, (part) => (
        <li style={{ width: `min(${width / 16}rem, 85%)` }}>{part}</li>
      ))}
    </ul>
  );
}
