import type { ReactNode } from 'react';
import { Entrance } from './Entrance';
import classes from './motion.module.css';

/** The first four items of a list come in one after the other. */
export function StaggeredListItem({ index, children }: { index: number; children: ReactNode }) {
  return (
    <Entrance look={classes.listItem} animate={index < 4} delayMs={35 * index}>
      {children}
    </Entrance>
  );
}
