export const now = (): string => new Date().toISOString();

/** The time so many days from now. */
export const inDays = (days: number): string => new Date(Date.now() + days * 86_400_000).toISOString();

export const today = (): Temporal.PlainDate => Temporal.Now.plainDateISO('+03:00');

/** The Istanbul day so many days from now, as "2025-03-14". */
export const dayIn = (days: number): string => today().add({ days }).toString();

/** Whether a promise is broken. One without an hour is sent as the midnight that begins its day, and holds all day. */
export function isOverdue(promised: string | null): boolean {
  if (promised === null) return false;
  const time = Temporal.Instant.from(promised).toZonedDateTimeISO('+03:00');
  const end = time.equals(time.startOfDay()) ? time.add({ days: 1 }) : time;
  return end.epochMilliseconds < Date.now();
}

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** By their number since 1970: reports ask for those of all orders. */
const days = new Map<number, Temporal.PlainDate>();

/** The Istanbul day of a time, and the same one for all times of that day. */
export function dayOf(time: unknown): Temporal.PlainDate {
  const number = Math.floor((Date.parse(String(time)) + 3 * HOUR) / DAY);
  const day = days.get(number) ?? Temporal.PlainDate.from('1970-01-01').add({ days: number });
  days.set(number, day);
  return day;
}

/**
 * The hour in which the demo workshop closes, from Sunday on, when it stays closed; on other days it opens at nine. Its
 * `weekly_hours` say the same.
 */
const CLOSING = [0, 18, 18, 18, 18, 18, 13];

/** On the day that begins then. 1 January 1970 was a Thursday. */
const closingOf = (midnight: number): number => CLOSING[Math.round(midnight / DAY + 4) % 7]!;

/** Counts the days on which the workshop is open at this hour, beginning with the nearest in the past or the future. */
function workday(hour: number, days: number, step: 1 | -1): number {
  const now = Date.now();
  let day = now - ((now + 3 * HOUR) % DAY);
  const goOn = () => {
    do day += step * DAY;
    while (closingOf(day) < hour);
  };
  if (closingOf(day) < hour || (day + hour * HOUR - now) * step <= 0) goOn();
  for (let i = 0; i < days; i++) goOn();
  return day;
}

const toTime = (day: number, hour: number): string => new Date(day + hour * HOUR).toISOString();

/** The last time that it was this hour at work, or so many working days before. */
export const lastAt = (hour: number, days = 0): string => toTime(workday(hour, days, -1), hour);

/** The next time that it will be this hour at work, or so many working days later. */
export const nextAt = (hour: number, days = 0): string => toTime(workday(hour, days, 1), hour);

/**
 * So many working days ago, and always in working hours, at whatever hour the demo opens: 0.1 is lately, 0.9 early on
 * the last day at work, which is today from ten o'clock on, and 1.1 late on the day before.
 */
export function ago(days: number): string {
  const day = workday(10, Math.floor(days), -1);
  const end = Math.min(closingOf(day), (Date.now() - day) / HOUR);
  return toTime(day, end - (days % 1) * (end - 9));
}

/** Of points, pieces and bytes: money is added up by `sumOf`. */
export const sum = (amounts: number[]): number => amounts.reduce((total, amount) => total + amount, 0);

/** Delivered or given up: nothing more is done to the vehicle. */
export const isClosed = (order?: Readonly<Record<string, unknown>>): boolean =>
  order?.status === 'delivered' || order?.status === 'canceled';

/** How many there are of each. */
export function tally(keys: string[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const key of keys) counts[key] = (counts[key] ?? 0) + 1;
  return counts;
}
