/*
 * Draws one column for each bar that monthBars gives for the year, with the first letter of the
 * month below it. Letters repeat, as with Mart and Mayıs, so the row is marked as a single image
 * whose label puts the months into words.
 */
import { monthName } from '~/core/utils/FormatUtils';
import type { CostYear } from '~/domain/entities/CostReport';
import { monthBars, monthsSpoken } from '../costTexts';
import classes from './costs.module.css';

/** The months of a year as columns, as high as they were dear. */
export function MonthBars({ year, years }: { year: CostYear; years: readonly CostYear[] }) {
  // Heights are fractions of the column: 0.5 is drawn as 50%. Without bars nothing is drawn, not
  // even an empty frame.
  const bars = monthBars(year, years);
  if (bars.length === 0) return undefined;
  return (
    <div className={classes.months} role="img" aria-label={`Aylara göre: ${monthsSpoken(year)}`}>
      {bars.map(({ month, height }) => (
        <span key={month}>
          <span className={classes.column}>
            <span style={{ height: `${height * 100}%` }} />
          </span>
          {monthName(month).charAt(0)}
        </span>
      ))}
    </div>
  );
}
