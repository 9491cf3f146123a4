/*
 * Lets the member pick for how many weeks an ad runs, one chip for each option on offer. It holds
 * no choice of its own: the parent passes the chosen number of weeks in and hears of a tap through
 * `onChanged`.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { type BoostWeekOption, weekLabel } from '~/domain/entities/BoostPackage';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { Note } from '~/ui/Note';
import { percentText } from '../percentText';
import classes from './AdSheets.module.css';

interface WeekChoiceProps {
  options: readonly BoostWeekOption[];
  weeks: number;
  onChanged: (weeks: number) => void;
  enabled: boolean;
}

/**
 * Builds the chip text from the option's own price, which is shown as it comes. Two weeks at 720
 * points with 10 percent off read "2 hafta · 720 puan (%10 indirim)"; at 0 percent the bracket is
 * dropped.
 */
function labelOf({ weeks, pointsPrice, totalDiscountPercent }: BoostWeekOption): string {
  const discount = totalDiscountPercent > 0 ? ` (${percentText(totalDiscountPercent)} indirim)` : '';
  return `${weekLabel(weeks)} · ${FormatUtils.count(pointsPrice)} puan${discount}`;
}

export const WeekChoice = ({ options, weeks: chosen, onChanged, enabled }: WeekChoiceProps) => (
  <section className={classes.group} aria-label="Ne kadar süre?">
    <h3 className={classes.heading}>Ne kadar süre?</h3>
    <Note>Önce süre indirimi uygulanır, paket indirimi indirimli tutara uygulanır.</Note>
    <Chips>
      {options.map((option) => (
        <Chip
          key={option.weeks}
          label={labelOf(option)}
          selected={option.weeks === chosen}
          enabled={enabled}
          onTap={() => onChanged(option.weeks)}
          dataKey={`boost-weeks-${option.weeks}`}
        />
      ))}
    </Chips>
  </section>
);
