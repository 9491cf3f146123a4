import { AppClock } from './AppClock';
import type { Moment } from './moment';

const OFFSET = '+03:00';

const isDay = (t: Moment): t is Temporal.PlainDate => t instanceof Temporal.PlainDate;

/** Istanbul's wall clock: UTC+03:00 all year, whatever the phone's own zone. */
export const IstanbulTime = {
  zone: OFFSET,

  ofInstant: (t: Temporal.Instant): Temporal.PlainDateTime => t.toZonedDateTimeISO(OFFSET).toPlainDateTime(),

  /** What the wall clock and calendar show: a calendar day stays that day, at 00:00. */
  wall: (t: Moment): Temporal.PlainDateTime => (isDay(t) ? t.toPlainDateTime() : IstanbulTime.ofInstant(t)),

  day: (t: Moment): Temporal.PlainDate => (isDay(t) ? t : IstanbulTime.ofInstant(t).toPlainDate()),

  /** For what somebody does today. Whatever is drawn by it takes `useToday`, and is drawn anew with the next day. */
  today: (): Temporal.PlainDate => IstanbulTime.day(AppClock.now()),

  isToday: (t: Moment | undefined, now: Moment): boolean =>
    t !== undefined && IstanbulTime.day(t).equals(IstanbulTime.day(now)),

  /** The instant itself, or the Istanbul midnight that begins the day. */
  instant: (t: Moment): Temporal.Instant => (isDay(t) ? t.toZonedDateTime({ timeZone: OFFSET }).toInstant() : t),

  /** For sorting, the earlier first. */
  compare: (a: Moment, b: Moment): number => Temporal.Instant.compare(IstanbulTime.instant(a), IstanbulTime.instant(b)),

  /** "2025-03-14", for date parameters of the API. */
  ymd: (t: Moment): string => IstanbulTime.day(t).toString(),

  /** "2025-03-13T21:00:00.000Z", for date-time fields of the API. */
  toApi(t: Moment): string {
    const instant = IstanbulTime.instant(t);
    const hasMicroseconds = instant.epochNanoseconds % 1_000_000n >= 1_000n;
    return instant.toString({ fractionalSecondDigits: hasMicroseconds ? 6 : 3 });
  },

  /** For a field of the API that `null` clears. */
  toApiOrNull: (t: Moment | undefined): string | null => (t ? IstanbulTime.toApi(t) : null),
};
