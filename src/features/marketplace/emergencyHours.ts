import { WEEKDAYS } from '~/core/utils/FormatUtils';
import type { HoursByDay } from '~/domain/entities/MarketplaceProfile';
import { DAY_KEYS, hoursRange } from './workDays';

/**
 * A weekday's emergency hours. An end before the start lies in the next morning, two equal times are the whole day. A
 * day without any keeps its times for when it gets them back.
 */
export interface EmergencyDay {
  readonly off: boolean;
  readonly start: Temporal.PlainTime;
  readonly end: Temporal.PlainTime;
}

export function emergencyDaysFrom(hours: HoursByDay): EmergencyDay[] {
  return DAY_KEYS.map((key) => {
    const range = hoursRange(hours[key]);
    const [start, end] = (range ?? ['00:00', '00:00']).map((time) => Temporal.PlainTime.from(time));
    return { off: !range, start: start!, end: end! };
  });
}

export const clockText = (time: Temporal.PlainTime): string => time.toString({ smallestUnit: 'minute' });

/** Nothing at all when no day has any: the badge is then shown at all times. */
export function emergencyHoursFrom(days: readonly EmergencyDay[]): HoursByDay {
  if (days.every(({ off }) => off)) return {};
  return Object.fromEntries(
    days.map(({ off, start, end }, day) => [DAY_KEYS[day], off ? 'kapalı' : `${clockText(start)}-${clockText(end)}`]),
  );
}

/** "Pazartesi gün boyu · Cumartesi 09:00-13:00" */
export function emergencyHoursSummary(hours: HoursByDay): string | undefined {
  const days = DAY_KEYS.flatMap((key, day) => {
    const range = hoursRange(hours[key])?.join('-');
    if (!range) return [];
    return `${WEEKDAYS[day]} ${range === '00:00-00:00' ? 'gün boyu' : range}`;
  });
  return days.join(' · ') || undefined;
}
