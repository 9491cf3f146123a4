/*
 * Checks a week of booking ranges and returns the first problem as a sentence, or undefined. It
 * goes from the week to each day and from there to each range, and the day's name is put before
 * what was found. Overlap comes last within a day because it compares texts, which works only once
 * each range is known to be well formed.
 */
import { WEEKDAYS } from '~/core/utils/FormatUtils';
import type { BookingRange, BookingWeek } from '~/domain/entities/BookingWeek';
import { bookingSlotMinutesLabel } from '~/domain/entities/bookingMinutes';

interface BookingWeekRules {
  /** Whether customers will be able to book. */
  readonly enabled: boolean;
  readonly maxRangesPerDay: number;
  readonly slotMinutes: number;
}

/**
 * Needs two digits for the hour: "09:00" passes, "9:00" and "24:00" don't. The fixed width is what
 * lets texts sort like times.
 */
const TIME = /^([01]\d|2[0-3]):[0-5]\d$/;

/**
 * Minutes since midnight, so "09:30" gives 570.
 */
function minutesOf(time: string): number | undefined {
  if (!TIME.test(time)) return undefined;
  const { hour, minute } = Temporal.PlainTime.from(time);
  return hour * 60 + minute;
}

/**
 * A range can't run past midnight: 22:00 to 02:00 fails as opening after closing. One exact slot
 * is enough, so 09:00–09:30 passes with 30 minutes.
 */
function rangeProblem({ start, end }: BookingRange, slotMinutes: number): string | undefined {
  const opening = minutesOf(start);
  const closing = minutesOf(end);
  if (opening === undefined || closing === undefined) return 'saatleri SS:DD biçiminde girin.';
  if (opening >= closing) return 'açılış saati kapanıştan önce olmalı.';
  if (closing - opening >= slotMinutes) return undefined;
  return `her aralığa en az bir randevu (${bookingSlotMinutesLabel(slotMinutes)}) sığmalı.`;
}

/** For readable times, whose texts sort like the times. */
function overlap(ranges: readonly BookingRange[]): boolean {
  const sorted = ranges.toSorted((a, b) => (a.start < b.start ? -1 : 1));
  // Touching ranges are fine: 09:00–12:00 and 12:00–18:00 pass, while a first end of 12:30
  // overlaps. The last range has no successor and is compared with its own end, which is never
  // greater.
  return sorted.some(({ end }, i) => end > (sorted[i + 1]?.start ?? end));
}

function dayProblem(ranges: readonly BookingRange[], { maxRangesPerDay, slotMinutes }: BookingWeekRules) {
  if (ranges.length > maxRangesPerDay) return `günde en çok ${maxRangesPerDay} aralık olabilir.`;
  for (const range of ranges) {
    const problem = rangeProblem(range, slotMinutes);
    if (problem) return problem;
  }
  return overlap(ranges) ? 'aralıklar çakışmamalı.' : undefined;
}

/** The first thing that is wrong with the week, for the user to read; none when it can be saved. */
export function validateBookingWeek(week: BookingWeek, rules: BookingWeekRules): string | undefined {
  if (week.length !== WEEKDAYS.length) return 'Randevu saatleri yedi günü kapsamalı.';
  for (const [day, ranges] of week.entries()) {
    const problem = dayProblem(ranges, rules);
    if (problem) return `${WEEKDAYS[day]}: ${problem}`;
  }
  const isOpen = week.some((ranges) => ranges.length > 0);
  // A week closed throughout can still be saved while booking is switched off.
  return rules.enabled && !isOpen ? 'Takvimi açmak için en az bir güne randevu saati girin.' : undefined;
}
