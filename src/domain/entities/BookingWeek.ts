import { type JsonObject, listOf, onlyObject, onlyText } from '~/core/utils/json';

/** Hours of a day in which customers may book, such as "09:00" to "12:00". */
export interface BookingRange {
  readonly start: string;
  readonly end: string;
}

/** The ranges of seven days, Monday first; none on a day without bookings. */
export type BookingWeek = readonly (readonly BookingRange[])[];

function rangeFromJson(value: unknown): BookingRange | undefined {
  const [start, end] = listOf(value, onlyText);
  if (!Array.isArray(value) || value.length !== 2 || start === undefined || end === undefined) return undefined;
  return { start, end };
}

export const emptyBookingWeek = (): BookingWeek => Array.from({ length: 7 }, () => []);

/** Takes the days as a list or by their numbers, and leaves out whatever is no range. */
export function bookingWeekFromJson(value: unknown): BookingWeek {
  const days: JsonObject = Array.isArray(value) ? { ...value } : (onlyObject(value) ?? {});
  return emptyBookingWeek().map((_, day) => listOf(days[day], rangeFromJson));
}

export const bookingWeekToJson = (week: BookingWeek): JsonObject =>
  Object.fromEntries(week.map((ranges, day) => [day, ranges.map(({ start, end }) => [start, end])]));
