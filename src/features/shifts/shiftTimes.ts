import { formatMinutesShort } from '~/core/utils/formatMinutesShort';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';

const HOUR = 60;

const minutesOf = (duration: Temporal.Duration) => Math.trunc(duration.total('minutes'));

/** "45 dk", "2 sa 5 dk" */
export function formatShiftElapsed(duration: Temporal.Duration): string {
  const minutes = minutesOf(duration);
  if (minutes < 1) return "1 dk'dan az";
  return minutes < HOUR ? `${minutes} dk` : `${Math.trunc(minutes / HOUR)} sa ${minutes % HOUR} dk`;
}

/** "az önce", "45 dk önce" */
export function formatTimeAgo(t: Moment, now: Temporal.Instant): string {
  const minutes = minutesOf(IstanbulTime.instant(t).until(now));
  return minutes < 1 ? 'az önce' : `${formatMinutesShort(minutes)} önce`;
}
