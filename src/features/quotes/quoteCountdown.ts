/*
 * Turns a deadline and the present moment into a fraction for a bar, a Turkish label and a sign of
 * urgency. All of it is computed from the arguments in seconds, so the caller has to pass a new
 * now for the result to move on.
 */
import { clamp } from '~/core/utils/clamp';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const URGENT = 15 * MINUTE;

const secondsBetween = (from: Temporal.Instant, to: Temporal.Instant) =>
  (to.epochMilliseconds - from.epochMilliseconds) / 1_000;

/** How much of the time is left: all of it is 1. */
export function quoteRemainingFraction(
  start: Temporal.Instant,
  deadline: Temporal.Instant,
  now: Temporal.Instant,
): number {
  // A span under one second counts as none, which also keeps the division below from dividing by
  // zero.
  const total = Math.trunc(secondsBetween(start, deadline));
  if (total < 1) return 0;
  // With two hours in total and 90 minutes left this is 5400 / 7200 = 0.75. The clamp covers a now
  // before the start or after the deadline.
  return clamp(Math.trunc(secondsBetween(now, deadline)) / total, 0, 1);
}

const inTwoUnits = (whole: string, rest: number, unit: string) =>
  rest === 0 ? `${whole} kaldı` : `${whole} ${rest} ${unit} kaldı`;

/** "2 gün 4 sa kaldı", "3 sa 5 dk kaldı" */
export function quoteRemainingLabel(deadline: Temporal.Instant, now: Temporal.Instant): string {
  const left = secondsBetween(now, deadline);
  // These are totals and not remainders: 178,200 seconds give 2 days, 49 hours and 2970 minutes.
  // The remainder is taken at the end, where 49 % 24 makes "2 gün 1 sa".
  const [days, hours, minutes] = [DAY, HOUR, MINUTE].map((unit) => Math.floor(left / unit)) as [number, number, number];
  if (left < 1) return 'Süre doldu';
  if (minutes === 0) return '1 dakikadan az kaldı';
  if (hours === 0) return `${minutes} dk kaldı`;
  return days === 0 ? inTwoUnits(`${hours} sa`, minutes % 60, 'dk') : inTwoUnits(`${days} gün`, hours % 24, 'sa');
}

export function quoteIsUrgent(deadline: Temporal.Instant, now: Temporal.Instant): boolean {
  const left = secondsBetween(now, deadline);
  return left > 0 && left < URGENT;
}
