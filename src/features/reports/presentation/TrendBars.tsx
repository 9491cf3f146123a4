import { FormatUtils } from '~/core/utils/FormatUtils';
import type { MonthlyTrendPoint } from '~/domain/entities/MonthlyTrendPoint';
import classes from './MonthlyCardSection.module.css';

/** Heights in pixels: of a month without revenue, and of what the best one has on top of that. */
const LEAST = 4;
const RANGE = 58;

export function TrendBars({ points }: { points: readonly MonthlyTrendPoint[] }) {
  const best = Math.max(1, ...points.map(({ revenue }) => revenue));
  return (
    <ol className={classes.bars}>
      {points.map(({ month, revenue }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a month may come without a name
        <li key={i} aria-label={`${FormatUtils.monthLabel(month)}: ${FormatUtils.tl(revenue)}`}>
          <span className={classes.bar} style={{ height: LEAST + (Math.max(0, revenue) / best) * RANGE }} />
          <span className={classes.month}>{FormatUtils.monthLabel(month, { short: true })}</span>
        </li>
      ))}
    </ol>
  );
}
