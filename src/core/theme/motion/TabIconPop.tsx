/*
 * Plays the pop animation once per mount; a replay needs a remount.
 */
import type { ReactNode } from 'react';
import { Entrance } from './Entrance';
import classes from './motion.module.css';

export function TabIconPop({ children }: { children: ReactNode }) {
  return <Entrance look={classes.pop}>{children}</Entrance>;
}
