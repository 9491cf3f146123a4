import type { ReactNode } from 'react';
import { WEEKDAYS } from '~/core/utils/FormatUtils';
import { EntryPrefix } from '~/ui/form/useEntry';
import { Switch } from '~/ui/Switch';
import classes from './Showcase.module.css';

interface DayRowProps {
  /** From 0 for Monday. */
  day: number;
  isOn: boolean;
  onChanged: (isOn: boolean) => void;
  /** What a day that is off says. */
  offLabel?: string;
  /** The times of a day that is on. */
  children: ReactNode;
  dataKey: string;
  switchKey?: string;
}

/** A weekday that can be switched on, with its hours. */
export function DayRow({ day, isOn, onChanged, offLabel, children, dataKey, switchKey }: DayRowProps) {
  return (
    <section className={classes.day} aria-label={WEEKDAYS[day]} data-key={dataKey}>
      <h3 className={classes.dayName}>{WEEKDAYS[day]}</h3>
      {!isOn && offLabel && <span className={classes.dayState}>{offLabel}</span>}
      <Switch value={isOn} onChanged={onChanged} label={WEEKDAYS[day]} dataKey={switchKey} />
      {isOn && (
        <EntryPrefix value={WEEKDAYS[day]!}>
          <div className={classes.times}>{children}</div>
        </EntryPrefix>
      )}
    </section>
  );
}
