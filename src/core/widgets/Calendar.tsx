import { useLayoutEffect, useMemo, useRef } from 'react';
import type { DateRange } from '../utils/DateRange';
import { FormatUtils, MONTHS } from '../utils/FormatUtils';
import classes from './Calendar.module.css';

const WEEKDAYS = ['Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt', 'Paz'];

interface CalendarProps {
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  /** Where it opens. */
  opensAt: Temporal.PlainDate;
  chosen?: DateRange;
  onPicked: (day: Temporal.PlainDate) => void;
}

interface Month {
  readonly name: string;
  readonly days: readonly Day[];
}

interface Day {
  readonly date: Temporal.PlainDate;
  /** Sorts as the dates do. */
  readonly key: string;
  readonly label: string;
  readonly enabled: boolean;
}

function monthsBetween(first: Temporal.PlainDate, last: Temporal.PlainDate): Month[] {
  const [earliest, latest] = [first.toString(), last.toString()];
  const start = first.toPlainYearMonth();
  const { months } = start.until(last.toPlainYearMonth(), { largestUnit: 'month' });
  return Array.from({ length: months + 1 }, (_, i) => {
    const month = start.add({ months: i });
    const days = Array.from({ length: month.daysInMonth }, (_, day): Day => {
      const date = month.toPlainDate({ day: day + 1 });
      const key = date.toString();
      return { date, key, label: FormatUtils.longDate(date), enabled: earliest <= key && key <= latest };
    });
    return { name: `${MONTHS[month.month - 1]} ${month.year}`, days };
  });
}

/** All months below each other: a flick reaches next year as fast as next week. */
export function Calendar({ first, last, opensAt, chosen, onPicked }: CalendarProps) {
  const list = useRef<HTMLDivElement>(null);
  const opening = useRef<HTMLButtonElement>(null);
  const months = useMemo(() => monthsBetween(first, last), [first, last]);
  useLayoutEffect(() => {
    const [box, day] = [list.current, opening.current];
    if (!box || !day) return;
    const below = day.getBoundingClientRect().top - box.getBoundingClientRect().top;
    box.scrollTop += below - box.clientHeight / 2;
  }, []);
  const [from, to] = [String(chosen?.from), String(chosen?.to)];
  const isChosen = ({ key }: Day) => chosen !== undefined && from <= key && key <= to;
  return (
    <>
      <div className={classes.week} aria-hidden>
        {WEEKDAYS.map((name) => (
          <span key={name}>{name}</span>
        ))}
      </div>
      <div ref={list} className={classes.months}>
        {months.map(({ name, days }) => (
          <section key={name} className={classes.month}>
            <h3 className={classes.name}>{name}</h3>
            <div className={classes.days}>
              {days.map((day) => (
                <button
                  key={day.key}
                  ref={day.key === opensAt.toString() ? opening : undefined}
                  type="button"
                  className={classes.day}
                  style={{ gridColumnStart: day.date.dayOfWeek }}
                  aria-label={day.label}
                  aria-pressed={isChosen(day) || undefined}
                  disabled={!day.enabled}
                  onClick={() => onPicked(day.date)}
                >
                  {day.date.day}
                </button>
              ))}
            </div>
          </section>
        ))}
      </div>
    </>
  );
}
