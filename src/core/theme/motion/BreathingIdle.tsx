/*
 * Loops a style sheet animation around its child while mounted.
 */
import type { ReactNode } from 'react';
import classes from './motion.module.css';

export function BreathingIdle({ children }: { children: ReactNode }) {
  return <div className={classes.breathing}>{children}</div>;
}
