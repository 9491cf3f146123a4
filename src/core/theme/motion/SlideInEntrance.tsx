/*
 * Plays the slide-in animation once through Entrance; `animate` counts only at the first render.
 */
import type { ReactNode } from 'react';
import { Entrance } from './Entrance';
import classes from './motion.module.css';

export function SlideInEntrance({ animate, children }: { animate: boolean; children: ReactNode }) {
  return (
    <Entrance look={classes.slideIn} animate={animate}>
      {children}
    </Entrance>
  );
}
