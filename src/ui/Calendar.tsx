import {
  type CSSProperties,
  type KeyboardEvent,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useToday } from '~/core/data/useNow';
import type { DateRange } from '~/core/utils/DateRange';
import { FormatUtils, MONTHS } from '~/core/utils/FormatUtils';
import classes from './Calendar.module.css';
import { CalendarYears } from './CalendarYears';

/** Before and after the one in which the calendar opens. */
const YEARS_AT_ONCE = 2;

/** In longer calendars, years are chosen by name. */
const MOST_YEARS_WITHOUT_NAMES = 6;

const WEEKDAYS = ['Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt', 'Paz'];

/** How many days a key leads on. */
const KEYS: Readonly<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 };

interface CalendarProps {
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  /** Where it opens, or as near to it as it reaches. */
  opensAt: Temporal.PlainDate;
  chosen?: DateRange;
  onPicked: (day: Temporal.PlainDate) => void;
}

interface MonthsProps extends CalendarProps {
  /** The day that Tab reaches. */
  reached: Temporal.PlainDate;
  onReached: (day: Temporal.PlainDate) => void;
}

interface Day {
  readonly date: Temporal.PlainDate;
  /** Sorts as the dates do. */
  readonly key: string;
  readonly label: string;
  readonly enabled: boolean;
}

const within = (first: Temporal.PlainDate, day: Temporal.PlainDate, last: Temporal.PlainDate) =>
  [first, day, last].sort(Temporal.PlainDate.compare)[1]!;

/** Those whose days are there at once. */
const monthsAround = (day: Temporal.PlainDate) => [-1, 0, 1].map((months) => day.toPlainYearMonth().add({ months }));

/** The months of a year that the calendar reaches. */
function monthsOf(year: number, first: Temporal.PlainDate, last: Temporal.PlainDate): Temporal.PlainYearMonth[] {
  const from = year === first.year ? first.month : 1;
  const to = year === last.year ? last.month : 12;
  return Array.from({ length: to - from + 1 }, (_, i) => new Temporal.PlainYearMonth(year, from + i));
}

/** How many a month takes, so that it is as high before its days are drawn. */
function weeksOf(month: Temporal.PlainYearMonth): number {
  const before = month.toPlainDate({ day: 1 }).dayOfWeek - 1;
  return Math.ceil((before + month.daysInMonth) / 7);
}

const heightOf = (months: readonly Temporal.PlainYearMonth[]) =>
  ({
    '--months': months.length,
    '--weeks': months.reduce((weeks, month) => weeks + weeksOf(month), 0),
  }) as CSSProperties;

function daysOf(month: Temporal.PlainYearMonth, first: Temporal.PlainDate, last: Temporal.PlainDate): Day[] {
  const [earliest, latest] = [first.toString(), last.toString()];
  return Array.from({ length: month.daysInMonth }, (_, day) => {
    const date = month.toPlainDate({ day: day + 1 });
    const key = date.toString();
    return { date, key, label: FormatUtils.longDate(date), enabled: earliest <= key && key <= latest };
  });
}

function goOnFrom(day: Temporal.PlainDate, event: KeyboardEvent<HTMLElement>): void {
  const days = KEYS[event.key];
  if (!days || event.altKey || event.ctrlKey || event.metaKey) return;
  event.preventDefault();
  const next = FormatUtils.longDate(day.add({ days }));
  event.currentTarget.closest(`.${classes.months}`)?.querySelector<HTMLElement>(`[aria-label="${next}"]`)?.focus();
}

/**
 * All months below each other: a flick reaches next year as fast as next week. A year gets its months, and a month its
 * days, when they come near: eighty years have 29,000 days.
 */
export function Calendar({ opensAt: wish, ...days }: CalendarProps) {
  const { first, last } = days;
  const [opensAt] = useState(() => within(first, wish, last));
  const list = useRef<HTMLDivElement>(null);
  const [reached, setReached] = useState(opensAt);
  const years = Array.from({ length: last.year - first.year + 1 }, (_, i) => first.year + i);
  useLayoutEffect(() => {
    const box = list.current;
    const day = box?.querySelector('[tabindex="0"]');
    const month = day?.closest('section');
    if (!box || !day || !month) return;
    const { bottom, height } = day.getBoundingClientRect();
    const start = month.getBoundingClientRect().top;
    // At its month or, where that is higher than the calendar, so many whole weeks below: no row is cut by the name.
    const weeks = Math.max(0, Math.ceil((bottom - start - box.clientHeight) / height));
    box.scrollTop += start - box.getBoundingClientRect().top + weeks * height;
  }, []);
  return (
    <>
      {years.length > MOST_YEARS_WITHOUT_NAMES && (
        <CalendarYears
          months={list}
          years={years}
          opensAt={opensAt.year}
          onChosen={(year) => setReached(within(first, new Temporal.PlainDate(year, 1, 1), last))}
        />
      )}
      <div className={classes.week} aria-hidden>
        {WEEKDAYS.map((name) => (
          <span key={name}>{name}</span>
        ))}
      </div>
      <div ref={list} className={classes.months}>
        {years.map((year) => (
          <Year key={year} year={year} opensAt={opensAt} reached={reached} onReached={setReached} {...days} />
        ))}
      </div>
    </>
  );
}

/** Whether it has come near what is on the screen. */
function useSeen(part: RefObject<HTMLElement | null>, isSeenAtOnce: () => boolean): boolean {
  const [isSeen, setIsSeen] = useState(isSeenAtOnce);
  useEffect(() => {
    if (isSeen) return;
    const options = { root: part.current!.closest(`.${classes.months}`), rootMargin: '600px 0px' };
    const watch = new IntersectionObserver((news) => setIsSeen(news.some((one) => one.isIntersecting)), options);
    watch.observe(part.current!);
    return () => watch.disconnect();
  }, [part, isSeen]);
  return isSeen;
}

function Year({ year, ...props }: MonthsProps & { year: number }) {
  const { first, last, opensAt } = props;
  const section = useRef<HTMLDivElement>(null);
  const isDrawn = useSeen(section, () => Math.abs(year - opensAt.year) <= YEARS_AT_ONCE);
  const months = useMemo(() => monthsOf(year, first, last), [year, first, last]);
  const look = useMemo(() => heightOf(months), [months]);
  return (
    <div ref={section} className={classes.year} style={look} data-year={year}>
      {isDrawn && months.map((month) => <Month key={month.month} month={month} {...props} />)}
    </div>
  );
}

function Month({
  month,
  opensAt,
  reached,
  onReached,
  first,
  last,
  chosen,
  onPicked,
}: MonthsProps & { month: Temporal.PlainYearMonth }) {
  const section = useRef<HTMLElement>(null);
  const isDrawn = useSeen(section, () => monthsAround(opensAt).some((near) => near.equals(month)));
  const days = useMemo(() => (isDrawn ? daysOf(month, first, last) : []), [isDrawn, month, first, last]);
  const look = useMemo(() => heightOf([month]), [month]);
  const [from, to] = [String(chosen?.from), String(chosen?.to)];
  const today = String(useToday());
  const isChosen = ({ key }: Day) => chosen !== undefined && from <= key && key <= to;
  return (
    <section ref={section} className={classes.month} style={look}>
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
            aria-current={day.key === today ? 'date' : undefined}
            disabled={!day.enabled}
            tabIndex={reached.equals(day.date) ? 0 : -1}
            onFocus={() => onReached(day.date)}
            onKeyDown={(event) => goOnFrom(day.date, event)}
            onClick={() => onPicked(day.date)}
          >
            {day.date.day}
          </button>
        ))}
      </div>
    </section>
  );
}
