/*
 * Draws the two charts of the cost report, a bar for a share of the whole and columns for the
 * months, from numbers that the cost helpers work out.
 */
import type { CostSum, CostYear } from '~/domain/entities/CostReport';
import { monthBars, monthName, monthsSpoken, shareOf, sharePercent } from '../costTexts';
import classes from './costs.module.css';

/** How much of all that was spent went here. */
export function ShareBar({ part, whole }: { part: CostSum; whole: CostSum }) {
  // From 0 to 1, so 0.25 fills a quarter of the bar; undefined when either sum isn't above zero.
  const share = shareOf(part, whole);
  if (share === undefined) return undefined;
  return (
    <span className={classes.share} role="img" aria-label={`Toplam masrafın ${sharePercent(share)} kadarı`}>
      <span style={{ width: `${share * 100}%` }} />
    </span>
  );
}

/** The months of a year as columns, as high as they were dear. */
export function MonthBars({ year, years }: { year: CostYear; years: readonly CostYear[] }) {
  // `years` sets the scale: beside a dearest month of 1000, one of 250.5 is about 25% high.
  const bars = monthBars(year, years);
  if (bars.length === 0) return undefined;
  return (
    <div className={classes.months} role="img" aria-label={`Aylara göre: ${monthsSpoken(year)}`}>
      {bars.map(({ month, height }) => (
        <span key={month} className={classes.month}>
          <span className={classes.column}>
            <span style={{ height: `${height * 100}%` }} />
          </span>
          {monthName(month).charAt(0)}
        </span>
      ))}
    </div>
  );
}
