/*
 * Places a marker under one tab by sizing and shifting it in percent.
 */
import { clamp } from '~/core/utils/clamp';
import classes from './SlidingTabIndicator.module.css';

/** Marks the chosen one of `count` equally wide tabs. */
export function SlidingTabIndicator({ count, index }: { count: number; index: number }) {
  // At least one, so that neither the division nor the upper bound below breaks when there are no
  // tabs.
  const slots = Math.max(1, count);
  // `translate` counts in the marker's own width: the third of four tabs gives 25% wide, moved by
  // 200%.
  const slot = clamp(index, 0, slots - 1);
  return (
    <div className={classes.strip} data-key="nav-sliding-indicator">
      <div className={classes.slot} style={{ width: `${100 / slots}%`, translate: `${slot * 100}%` }} />
    </div>
  );
}
