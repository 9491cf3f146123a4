import { fold } from '~/core/utils/fold';
import { DAY_GROUPS, DAY_NAMES } from '~/core/utils/weekdays';
import type { BookingRange, BookingWeek } from '~/domain/entities/BookingWeek';

export interface BookingFillResult {
  readonly week: BookingWeek;
  /** Days, from 0 for Monday, of which the working hours say nothing that can be read. */
  readonly unresolvedDays: ReadonlySet<number>;
}

const CLOSED = new Set(['kapali', 'closed', 'yok']);
const RANGE = /(\d{1,2})[:.](\d{2})\s*[-–—]\s*(\d{1,2})[:.](\d{2})/g;

/** None when the text holds no hours. */
function readHours(text: string): BookingRange[] | undefined {
  if (CLOSED.has(fold(text))) return [];
  const ranges = Array.from(text.matchAll(RANGE), ([, from = '', fromMinutes, to = '', toMinutes]) => ({
    start: `${from.padStart(2, '0')}:${fromMinutes}`,
    end: `${to.padStart(2, '0')}:${toMinutes}`,
  })).filter(({ start, end }) => start < '24' && end < '24');
  return ranges.length > 0 ? ranges : undefined;
}

/** Makes bookable hours of what the showcase says in words, such as "Hafta içi": "09:00 - 18:00". */
export function bookingWeekFromWorkingHours(workingHours: Readonly<Record<string, string>>): BookingFillResult {
  const days: (BookingRange[] | undefined)[] = Array.from({ length: 7 }, () => undefined);
  // What is said of one day counts more than what is said of several, wherever it stands.
  for (const names of [DAY_GROUPS, DAY_NAMES]) {
    for (const [name, hours] of Object.entries(workingHours)) {
      for (const day of names.get(fold(name)) ?? []) days[day] = readHours(hours);
    }
  }
  return {
    week: days.map((ranges) => ranges ?? []),
    unresolvedDays: new Set([...days.keys()].filter((day) => !days[day])),
  };
}
