import { useLayoutEffect, useRef } from 'react';
import { type AppContext, useLayer } from '../router';
import { FormatUtils, MONTHS } from '../utils/FormatUtils';
import { AppSheetBody } from './AppSheetBody';
import classes from './pickDay.module.css';
import { showAppSheet } from './showAppSheet';

const WEEKDAYS = ['Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt', 'Paz'];

interface DayChoice {
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  /** Where the calendar opens. */
  initial: Temporal.PlainDate;
}

/** Asks for a day; none when the calendar is closed without one. */
export function pickDay(context: AppContext, choice: DayChoice): Promise<Temporal.PlainDate | undefined> {
  return showAppSheet(context, <Calendar {...choice} />);
}

function monthsBetween(first: Temporal.PlainDate, last: Temporal.PlainDate): Temporal.PlainYearMonth[] {
  const start = first.toPlainYearMonth();
  const { months } = start.until(last.toPlainYearMonth(), { largestUnit: 'month' });
  return Array.from({ length: months + 1 }, (_, i) => start.add({ months: i }));
}

/** All months below each other: a flick reaches next year as fast as next week. */
function Calendar({ first, last, initial }: DayChoice) {
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const box = list.current;
    const day = box?.querySelector('[aria-current]');
    if (!box || !day) return;
    const below = day.getBoundingClientRect().top - box.getBoundingClientRect().top;
    box.scrollTop += below - box.clientHeight / 2;
  }, []);
  return (
    <AppSheetBody title="Tarih seçin">
      <div className={classes.week} aria-hidden>
        {WEEKDAYS.map((name) => (
          <span key={name}>{name}</span>
        ))}
      </div>
      <div ref={list} className={classes.months}>
        {monthsBetween(first, last).map((month) => (
          <Month key={String(month)} month={month} first={first} last={last} initial={initial} />
        ))}
      </div>
    </AppSheetBody>
  );
}

function Month({ month, first, last, initial }: DayChoice & { month: Temporal.PlainYearMonth }) {
  const { close } = useLayer<Temporal.PlainDate>();
  const days = Array.from({ length: month.daysInMonth }, (_, i) => month.toPlainDate({ day: i + 1 }));
  return (
    <section className={classes.month}>
      <h3 className={classes.name}>
        {MONTHS[month.month - 1]} {month.year}
      </h3>
      <div className={classes.days}>
        {days.map((day) => (
          <button
            key={day.day}
            type="button"
            className={classes.day}
            style={{ gridColumnStart: day.dayOfWeek }}
            aria-label={FormatUtils.longDate(day)}
            aria-current={day.equals(initial) ? 'date' : undefined}
            disabled={Temporal.PlainDate.compare(day, first) < 0 || Temporal.PlainDate.compare(day, last) > 0}
            onClick={() => close(day)}
          >
            {day.day}
          </button>
        ))}
      </div>
    </section>
  );
}
