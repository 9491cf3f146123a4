/*
 * Plays the settle animation around its child once, on mount, through Entrance.
 */
import type { ReactNode } from 'react';
import { Entrance } from './Entrance';
import classes from './motion.module.css';

export function PlateSettle({ children }: { children: ReactNode }) {
  return <Entrance look={classes.settle}>{children}</Entrance>;
}
