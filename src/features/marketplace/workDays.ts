import { WEEKDAYS } from '~/core/utils/FormatUtils';
import type { HoursByDay } from '~/domain/entities/MarketplaceProfile';

/** A weekday's opening hours. A closed day keeps its times for when it opens again. */
export interface WorkDay {
  readonly closed: boolean;
  readonly open: string;
  readonly close: string;
}

/** Under which the server keeps the hours of each day, from Monday on. */
export const DAY_KEYS: readonly string[] = ['pazartesi', 'sali', 'carsamba', 'persembe', 'cuma', 'cumartesi', 'pazar'];

const TIME = '(?:[01]\\d|2[0-3]):[0-5]\\d';
const RANGE = new RegExp(`^(${TIME})-(${TIME})$`);

const CLOSED_DAY: WorkDay = { closed: true, open: '09:00', close: '18:00' };
const CLOSED_WORDS = ['', 'kapalı', 'kapali'];

const HALF_HOURS = Array.from({ length: 48 }, (_, step) =>
  Temporal.PlainTime.from('00:00')
    .add({ minutes: 30 * step })
    .toString({ smallestUnit: 'minute' }),
);

/** "09:00-18:00" as its two ends; none for any other text. */
export function hoursRange(hours = ''): readonly [start: string, end: string] | undefined {
  const [, start, end] = RANGE.exec(hours.trim()) ?? [];
  return start && end ? [start, end] : undefined;
}

export interface WorkWeek {
  /** Seven, from Monday on. */
  readonly days: readonly WorkDay[];
  /** What is stored in words that no such day can hold. */
  readonly unresolved: readonly string[];
}

export function workDaysFrom(hours: HoursByDay): WorkWeek {
  const days = DAY_KEYS.map(() => CLOSED_DAY);
  const unresolved: string[] = [];
  for (const [key, said] of Object.entries(hours)) {
    const day = DAY_KEYS.indexOf(key);
    const [open, close] = hoursRange(said) ?? [];
    if (day >= 0 && open && close) days[day] = { closed: false, open, close };
    else if (day < 0 || !CLOSED_WORDS.includes(said.trim().toLowerCase())) {
      unresolved.push(`${WEEKDAYS[day] ?? key}: ${said}`);
    }
  }
  return { days, unresolved };
}

export const hoursOf = ({ closed, open, close }: WorkDay): string => (closed ? 'kapalı' : `${open}-${close}`);

export const workHoursFrom = (days: readonly WorkDay[]): HoursByDay =>
  Object.fromEntries(days.map((day, i) => [DAY_KEYS[i], hoursOf(day)]));

/** Every half hour, and the time that is chosen already. */
export const hourOptionsFor = (chosen: string): readonly string[] =>
  HALF_HOURS.includes(chosen) ? HALF_HOURS : [...HALF_HOURS, chosen].sort();
