/*
 * Works out on each call which times can be booked, and stores nothing itself. `calendar` walks
 * over the days and asks `slotsOf` for the slots of those that `isClosed` lets through. A slot is
 * free when it is far enough ahead and fewer bookings hold it than the capacity allows. The hours
 * and limits come from the demo workshop's settings whatever the slug, while closures count for
 * its own slug alone.
 */
import type { Call } from './api.ts';
import { today } from './figures.ts';
import type { ListedWorkshop } from './seeds/directory.ts';

export const OWN_SLUG = 'aydin-oto-servis';

/** The demo workshop keeps its own calendar; the others all have the same one. */
export const settingsOf = (c: Call) => c.var.world.bookingSettings.get(1)!;

/** What a booking is while it keeps its time. */
export const HOLDS = ['requested', 'confirmed'];

/**
 * Compares instants, not texts, as the same time can be written with or without milliseconds. A
 * row without a time gives NaN, which equals nothing.
 */
const bookedAt = (c: Call, slug: string, at: string) =>
  c.var.world.appointmentRequests.filter(
    (row) =>
      (row.slug ?? OWN_SLUG) === slug &&
      HOLDS.includes(row.slot_state ?? '') &&
      Date.parse(row.slot_at ?? '') === Date.parse(at),
  ).length;

/**
 * Both ends belong to the closure. ISO dates sort as text, so plain comparison is enough.
 */
export function isClosed(c: Call, slug: string, date: string): boolean {
  const { closures, bookingClosures } = c.var.world;
  return (
    slug === OWN_SLUG &&
    [...closures, ...bookingClosures].some(
      (row) => row.business_id === 1 && row.starts_on <= date && date <= row.ends_on,
    )
  );
}

export function slotsOf(c: Call, slug: string, date: Temporal.PlainDate) {
  const { weekly_hours, slot_minutes, capacity_per_slot, min_lead_minutes } = settingsOf(c);
  const earliest = Date.now() + min_lead_minutes * 60_000;
  return (weekly_hours[date.dayOfWeek - 1] ?? []).flatMap(([from, to]) => {
    const opening = Temporal.PlainTime.from(from);
    // Counted from the opening: a time of day would begin anew at midnight.
    const open = opening.until(to).total('minutes');
    // 09:00 to 18:00 is 540 minutes: slots of 60 give nine, the last at 17:00. A remainder too
    // short for a slot is dropped.
    return Array.from({ length: Math.max(0, Math.floor(open / slot_minutes)) }, (_, i) => {
      const at = opening.add({ minutes: i * slot_minutes });
      // 09:00 at +03:00 becomes 06:00Z.
      const start = date.toZonedDateTime({ timeZone: '+03:00', plainTime: at }).toInstant().toString();
      const isFree = Date.parse(start) >= earliest && bookedAt(c, slug, start) < capacity_per_slot;
      return { start, time: at.toString().slice(0, 5), available: isFree };
    });
  });
}

const WEEKDAYS = ['Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt', 'Paz'];

/** Whether the day is too far away to be booked yet. */
export const isTooLate = (c: Call, date: Temporal.PlainDate) =>
  Temporal.PlainDate.compare(date, today().add({ days: settingsOf(c).horizon_days })) >= 0;

export function calendar(c: Call, { slug }: ListedWorkshop, first: Temporal.PlainDate, length: number) {
  const { enabled, slot_minutes, confirm_mode, customer_note } = settingsOf(c);
  return {
    enabled,
    slot_minutes,
    confirm_mode,
    note: customer_note,
    photo_max: 3,
    days: Array.from({ length }, (_, days) => first.add({ days })).flatMap((date) => {
      // Days past the horizon are left out, so fewer than `length` may come back; closed ones
      // stay, without slots.
      if (isTooLate(c, date)) return [];
      const closed = isClosed(c, slug, date.toString());
      const label = `${WEEKDAYS[date.dayOfWeek - 1]} ${date.day}`;
      return [{ date: date.toString(), label, closed, slots: closed ? [] : slotsOf(c, slug, date) }];
    }),
  };
}

/** Whether somebody can still come today. */
export const hasRoomToday = (c: Call, { slug }: ListedWorkshop): boolean =>
  !isClosed(c, slug, today().toString()) && slotsOf(c, slug, today()).some(({ available }) => available);
