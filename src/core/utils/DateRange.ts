import { IstanbulTime } from './IstanbulTime';
import type { Moment } from './moment';

/** Days of the Istanbul calendar. The first and the last are part of it. */
export interface DateRange {
  readonly from: Temporal.PlainDate;
  readonly to: Temporal.PlainDate;
}

const midnight = (day: Temporal.PlainDate) => IstanbulTime.instant(day).epochMilliseconds;

export const DateRange = {
  ofDay: (day: Temporal.PlainDate): DateRange => ({ from: day, to: day }),

  /** Whichever of the two was named first. */
  between: (a: Temporal.PlainDate, b: Temporal.PlainDate): DateRange =>
    Temporal.PlainDate.compare(a, b) <= 0 ? { from: a, to: b } : { from: b, to: a },

  ofMonth: (month: Temporal.PlainYearMonth): DateRange => ({
    from: month.toPlainDate({ day: 1 }),
    to: month.toPlainDate({ day: month.daysInMonth }),
  }),

  /** Tells which times fall into it. The calendar is asked once, however many thousands there are. */
  test({ from, to }: DateRange): (t: Moment | undefined) => boolean {
    const [begin, end] = [midnight(from), midnight(to.add({ days: 1 }))];
    return (t) => {
      const at = t && IstanbulTime.instant(t).epochMilliseconds;
      return at !== undefined && begin <= at && at < end;
    };
  },
};
