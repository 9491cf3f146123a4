/*
 * Decides which workshops are emergency services at a given instant, who of them comes now, and in
 * what order they stand. Emergency hours are read from text a day at a time; where no day can be
 * read, the ordinary opening hours decide instead. emergencyGroups filters by visibility, splits
 * by who is serving and orders each part by itself. Nothing here reads a clock: the caller passes
 * the instant and the seed.
 */
import { WEEKDAYS } from '~/core/utils/FormatUtils';
import { shuffled } from '~/core/utils/shuffled';
import { DirectoryBusiness } from './DirectoryBusiness';
import { weekMinute } from './openingHours';

/**
 * The index is the weekday as weekMinute and WEEKDAYS count it, so the order must stay.
 */
const DAY_KEYS = ['pazartesi', 'sali', 'carsamba', 'persembe', 'cuma', 'cumartesi', 'pazar'];
const EMERGENCY_RANGE = /^([01]\d|2[0-3]):([0-5]\d)-([01]\d|2[0-3]):([0-5]\d)$/;

type Hours = DirectoryBusiness['emergencyHours'];

/** Minutes after midnight, on a day from 0 for Monday. */
function rangeOf(hours: Hours, day: number) {
  const match = EMERGENCY_RANGE.exec(hours[DAY_KEYS[day]!]?.trim() ?? '');
  if (!match) return undefined;
  const [fromHour = 0, fromMinute = 0, toHour = 0, toMinute = 0] = match.slice(1).map(Number);
  const [start, end] = [fromHour * 60 + fromMinute, toHour * 60 + toMinute];
  // 22:00-06:00 gives 1320 and 360 and so runs into the next day; equal ends, as in 00:00-00:00,
  // make a full 24 hours.
  return { start, end, endsNextDay: start >= end };
}

export const emergencyHoursSet = (hours: Hours): boolean => DAY_KEYS.some((_, day) => rangeOf(hours, day));

export function emergencyActiveNow(hours: Hours, now: Temporal.Instant): boolean {
  const { weekday, yesterday: before, minute: at } = weekMinute(now);
  const [today, yesterday] = [rangeOf(hours, weekday), rangeOf(hours, before)];
  if (today && at >= today.start && (today.endsNextDay || at < today.end)) return true;
  // What is left of a range begun yesterday: at 05:59 on Saturday, 359 is below Friday's end of
  // 360. The end itself is already outside.
  return Boolean(yesterday?.endsNextDay && at < yesterday.end);
}

const isOpen = (business: DirectoryBusiness, now: Temporal.Instant) =>
  DirectoryBusiness.openStatus(business, now)?.open;

/** Whether it stands among the emergency services now. */
export function emergencyVisibleNow(
  { emergencyService, emergencyHours }: DirectoryBusiness,
  now: Temporal.Instant,
): boolean {
  // Without readable hours it stays listed at any time, so among the visible only such a workshop
  // can fail to be serving.
  return emergencyService && (!emergencyHoursSet(emergencyHours) || emergencyActiveNow(emergencyHours, now));
}

/** Whether somebody comes now. */
export function emergencyServingNow(business: DirectoryBusiness, now: Temporal.Instant): boolean {
  const { emergencyService, emergencyHours } = business;
  if (!emergencyService) return false;
  return emergencyHoursSet(emergencyHours) ? emergencyActiveNow(emergencyHours, now) : isOpen(business, now) === true;
}

/**
 * An undefined open status means unknown, not closed.
 */
export const emergencyStatusKnown = (business: DirectoryBusiness, now: Temporal.Instant): boolean =>
  emergencyHoursSet(business.emergencyHours) || isOpen(business, now) !== undefined;

export const compareOrganic = (a: DirectoryBusiness, b: DirectoryBusiness): number =>
  b.organicScore - a.organicScore || (b.ratingAvg ?? 0) - (a.ratingAvg ?? 0) || b.ratingCount - a.ratingCount;

/** Who has paid comes first, in an order that stays for as long as the seed does. */
export function emergencyOrder(businesses: readonly DirectoryBusiness[], seed: number): DirectoryBusiness[] {
  const sponsored = businesses.filter(({ emergencySponsored }) => emergencySponsored);
  const others = businesses.filter(({ emergencySponsored }) => !emergencySponsored);
  // Sorting in place is harmless to the caller, as filter has made a new array.
  return [...shuffled(sponsored, seed), ...others.sort(compareOrganic)];
}

interface EmergencyGroups {
  readonly serving: readonly DirectoryBusiness[];
  readonly others: readonly DirectoryBusiness[];
}

export function emergencyGroups(
  businesses: readonly DirectoryBusiness[],
  now: Temporal.Instant,
  seed: number,
): EmergencyGroups {
  const visible = businesses.filter((business) => emergencyVisibleNow(business, now));
  const isServing = (business: DirectoryBusiness) => emergencyServingNow(business, now);
  return {
    serving: emergencyOrder(visible.filter(isServing), seed),
    others: emergencyOrder(
      visible.filter((business) => !isServing(business)),
      seed,
    ),
  };
}

export const emergencyOtherHeading = (others: readonly DirectoryBusiness[], now: Temporal.Instant): string =>
  others.every((business) => emergencyStatusKnown(business, now))
    ? 'Şu an kapalı olanlar'
    : 'Şu an kapalı ya da saati bilinmeyenler';

/** A line a day, or none at all. */
export function emergencyHoursRows(hours: Hours): string[] {
  if (!emergencyHoursSet(hours)) return [];
  return DAY_KEYS.map((key, day) => {
    const range = rangeOf(hours, day);
    if (!range) return `${WEEKDAYS[day]}: kapalı`;
    return `${WEEKDAYS[day]}: ${range.start === range.end ? 'gün boyu' : hours[key]?.trim()}`;
  });
}
