/*
 * Plays the stamp animation around its child once, on mount, through Entrance.
 */
import type { ReactNode } from 'react';
import { Entrance } from './Entrance';
import classes from './motion.module.css';

export function StampEntrance({ children }: { children: ReactNode }) {
  return <Entrance look={classes.stamp}>{children}</Entrance>;
}
