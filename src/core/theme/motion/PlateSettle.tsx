import type { ReactNode } from 'react';
import { Entrance } from './Entrance';
import classes from './motion.module.css';

interface PlateSettleProps {
  /** How long ago it has begun. */
  begunMs?: number;
  children: ReactNode;
}

export function PlateSettle({ begunMs = 0, children }: PlateSettleProps) {
  return (
    <Entrance look={classes.settle} delayMs={-begunMs}>
      {children}
    </Entrance>
  );
}
