import type { AccentColor } from '~/core/theme/SignalColor';
import classes from './MiniBars.module.css';

interface MiniBarsProps {
  values: readonly number[];
  color: AccentColor;
}

/** A course of values, the last of which is the current one. Whoever draws it says it in words too. */
export function MiniBars({ values, color }: MiniBarsProps) {
  const largest = Math.max(...values);
  return (
    <div className={classes.bars} style={{ color }} aria-hidden data-key="stat-card-bars">
      {values.map((value, i) => (
        <span
          // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place
          key={i}
          className={value > 0 ? classes.bar : undefined}
          style={{ height: `calc(2px + (100% - 2px) * ${Math.max(0, value) / largest})` }}
        />
      ))}
    </div>
  );
}
