import { type CSSProperties, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { DateRange } from '../utils/DateRange';
import { FormatUtils, MONTHS } from '../utils/FormatUtils';
import classes from './Calendar.module.css';
import { CalendarYears } from './CalendarYears';

/** In longer calendars a month gets its days when it comes near, and years are chosen by name: forty have 15,000 days. */
const MOST_DRAWN_AT_ONCE = 60;

const WEEKDAYS = ['Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt', 'Paz'];

interface CalendarProps {
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  /** Where it opens. */
  opensAt: Temporal.PlainDate;
  chosen?: DateRange;
  onPicked: (day: Temporal.PlainDate) => void;
}

interface Day {
  readonly date: Temporal.PlainDate;
  /** Sorts as the dates do. */
  readonly key: string;
  readonly label: string;
  readonly enabled: boolean;
}

function monthsBetween(first: Temporal.PlainDate, last: Temporal.PlainDate): Temporal.PlainYearMonth[] {
  const start = first.toPlainYearMonth();
  const { months } = start.until(last.toPlainYearMonth(), { largestUnit: 'month' });
  return Array.from({ length: months + 1 }, (_, i) => start.add({ months: i }));
}

/** How many a month takes, so that it is as high before its days are drawn. */
function weeksOf(month: Temporal.PlainYearMonth): number {
  const before = month.toPlainDate({ day: 1 }).dayOfWeek - 1;
  return Math.ceil((before + month.daysInMonth) / 7);
}

function daysOf(month: Temporal.PlainYearMonth, first: Temporal.PlainDate, last: Temporal.PlainDate): Day[] {
  const [earliest, latest] = [first.toString(), last.toString()];
  return Array.from({ length: month.daysInMonth }, (_, day) => {
    const date = month.toPlainDate({ day: day + 1 });
    const key = date.toString();
    return { date, key, label: FormatUtils.longDate(date), enabled: earliest <= key && key <= latest };
  });
}

/** All months below each other: a flick reaches next year as fast as next week. */
export function Calendar({ opensAt, ...days }: CalendarProps) {
  const { first, last } = days;
  const list = useRef<HTMLDivElement>(null);
  const months = useMemo(() => monthsBetween(first, last), [first, last]);
  const isLong = months.length > MOST_DRAWN_AT_ONCE;
  const opening = opensAt.toPlainYearMonth();
  useLayoutEffect(() => {
    const box = list.current;
    const day = box?.querySelector('[data-opening]');
    if (!box || !day) return;
    const below = day.getBoundingClientRect().top - box.getBoundingClientRect().top;
    box.scrollTop += below - box.clientHeight / 2;
  }, []);
  return (
    <>
      {isLong && (
        <CalendarYears months={list} years={[...new Set(months.map(({ year }) => year))]} opensAt={opening.year} />
      )}
      <div className={classes.week} aria-hidden>
        {WEEKDAYS.map((name) => (
          <span key={name}>{name}</span>
        ))}
      </div>
      <div ref={list} className={classes.months}>
        {months.map((month) => (
          <Month
            key={String(month)}
            month={month}
            opensAt={month.equals(opening) ? opensAt : undefined}
            drawnAtOnce={!isLong}
            {...days}
          />
        ))}
      </div>
    </>
  );
}

interface MonthProps extends Omit<CalendarProps, 'opensAt'> {
  month: Temporal.PlainYearMonth;
  /** Of the month in which the calendar opens. */
  opensAt?: Temporal.PlainDate;
  drawnAtOnce: boolean;
}

function Month({ month, opensAt, drawnAtOnce, first, last, chosen, onPicked }: MonthProps) {
  const section = useRef<HTMLElement>(null);
  const [isDrawn, setIsDrawn] = useState(drawnAtOnce || opensAt !== undefined);
  useLayoutEffect(() => {
    const element = section.current!;
    const changed = (event: Event) => {
      if (event instanceof ContentVisibilityAutoStateChangeEvent && !event.skipped) setIsDrawn(true);
    };
    element.addEventListener('contentvisibilityautostatechange', changed);
    return () => element.removeEventListener('contentvisibilityautostatechange', changed);
  }, []);
  const days = useMemo(() => (isDrawn ? daysOf(month, first, last) : []), [isDrawn, month, first, last]);
  const look = useMemo(() => ({ '--weeks': weeksOf(month) }) as CSSProperties, [month]);
  const [from, to] = [String(chosen?.from), String(chosen?.to)];
  const isChosen = ({ key }: Day) => chosen !== undefined && from <= key && key <= to;
  return (
    <section ref={section} className={classes.month} style={look} data-year={month.year}>
      <h3 className={classes.name}>
        {MONTHS[month.month - 1]} {month.year}
      </h3>
      <div className={classes.days}>
        {days.map((day) => (
          <button
            key={day.key}
            type="button"
            className={classes.day}
            style={{ gridColumnStart: day.date.dayOfWeek }}
            aria-label={day.label}
            aria-pressed={isChosen(day) || undefined}
            disabled={!day.enabled}
            onClick={() => onPicked(day.date)}
            data-opening={opensAt?.equals(day.date) || undefined}
          >
            {day.date.day}
          </button>
        ))}
      </div>
    </section>
  );
}
