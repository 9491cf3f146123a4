/*
 * Words a span of seconds and a moment in Turkish. The two labels for time left build on the same
 * duration text, and the short one leaves it from one day on. A moment is placed by Istanbul's
 * calendar, then given its clock time with the suffix.
 */
import { FormatUtils } from './FormatUtils';
import { IstanbulTime } from './IstanbulTime';
import { joined } from './joined';
import type { Moment } from './moment';
import { suffix } from './suffix';

const HOUR = 3_600;
const DAY = 24 * HOUR;

/** How much time is left, and when something happens. */
export const RemainingLabel = {
  /** "2 gün 5 saat" */
  duration(seconds: number): string {
    if (seconds < HOUR) return '1 saatten az';
    const days = Math.floor(seconds / DAY);
    const hours = Math.floor((seconds % DAY) / HOUR);
    // A count of 0 is dropped: 90,000 seconds give "1 gün 1 saat", 172,800 only "2 gün".
    return joined([days && `${days} gün`, hours && `${hours} saat`], ' ');
  },

  remaining: (seconds: number): string => (seconds < 1 ? 'Süresi doldu' : `${RemainingLabel.duration(seconds)} kaldı`),

  /** From one day on, whole days only. */
  remainingShort: (seconds: number): string =>
    seconds < DAY ? RemainingLabel.remaining(seconds) : `${Math.floor(seconds / DAY)} gün kaldı`,

  /** The "'te" of "10:15'te". */
  locativeSuffix: (hour: number, minute: number): string => `'${suffix(minute || hour, 'DA')}`,

  /** "bugün 14:30'da", "5 Ocak 16:05'te" */
  at(t: Moment, now: Moment): string {
    const { hour, minute, year } = IstanbulTime.wall(t);
    const today = IstanbulTime.day(now);
    const clock = `${FormatUtils.time(t)}${RemainingLabel.locativeSuffix(hour, minute)}`;
    const date = IstanbulTime.day(t);
    if (date.equals(today)) return `bugün ${clock}`;
    // Calendar days count, not 24 hours: seen at 23:30, half past midnight is already "yarın".
    if (date.equals(today.add({ days: 1 }))) return `yarın ${clock}`;
    const dayAndMonth = FormatUtils.dayMonth(t);
    return year === today.year ? `${dayAndMonth} ${clock}` : `${dayAndMonth} ${year} ${clock}`;
  },
};
