import type { ReactNode } from 'react';
import classes from './RvSplitWrap.module.css';

interface RvSplitWrapProps {
  children: ReactNode;
  spacing?: number;
  runSpacing?: number;
}

/** A row whose parts stand at its two edges and drop below each other where it is too narrow. */
export function RvSplitWrap({ children, spacing = 8, runSpacing = 6 }: RvSplitWrapProps) {
  return (
    <div className={classes.wrap} style={{ gap: `${runSpacing}px ${spacing}px` }}>
      {children}
    </div>
  );
}
