/*
 * Draws one sum's share of another as a bar and reads it out as a percentage. A share of 0.25
 * gives a width of 25%; where shareOf finds no share, nothing is drawn.
 */
import type { CostSum } from '~/domain/entities/CostReport';
import { shareOf, sharePercent } from '../costTexts';
import classes from './costs.module.css';

/** How much of all that was spent went here. */
export function ShareBar({ part, whole }: { part: CostSum; whole: CostSum }) {
  const share = shareOf(part, whole);
  if (share === undefined) return undefined;
  return (
    <span className={classes.share} role="img" aria-label={`Toplam masraftaki payı: ${sharePercent(share)}`}>
      <span style={{ width: `${share * 100}%` }} />
    </span>
  );
}
