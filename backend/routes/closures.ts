/*
 * Keeps the periods in which a workshop is closed and tells how each stands to today. Days are
 * compared as ISO text, whose alphabetical order is also their order in time, and both ends of a
 * period belong to it. Adding a closure passes checkDays first, then the stored row is shown with
 * its label, its state and the number of bookings that fall into it.
 */
import { api, body, type Call, data, member, once, own, ownRecord, refuse } from '../api.ts';
import { day, oneOf, optional, words } from '../fields.ts';
import { dayOf, today } from '../figures.ts';
import type { ClosureRow } from '../seeds/closures.ts';
import { nextId, remove } from '../world.ts';

/** What customers read of why a workshop is closed. */
export const REASON_LABELS: Record<string, string> = {
  holiday: 'Tatil',
  religious_holiday: 'Bayram tatili',
  renovation: 'Tadilat',
  other: 'Kapalı',
};

/**
 * The POST route adds public_reason to these; reason is the optional free text beside it.
 */
export const CLOSED_DAYS = { starts_on: day, ends_on: day, reason: optional(words) };

/** Refuses days that are over, or that end before they begin. */
export function checkDays({ starts_on, ends_on }: { starts_on: string; ends_on: string }): void {
  if (ends_on < starts_on) refuse(422, 'Son gün ilk günden önce olamaz.');
  // Looks at the last day alone, so a closure that began last week and ends today is still
  // accepted.
  if (ends_on < today().toString()) refuse(422, 'Geçmiş günler kapatılamaz.');
}

export function stateOf({ starts_on, ends_on }: ClosureRow): string {
  const day = today().toString();
  // Both comparisons are strict: a closure that ends today or starts today is current.
  if (ends_on < day) return 'past';
  return starts_on > day ? 'upcoming' : 'current';
}

/** Bookings that still count. */
export const activeBookings = (c: Call) =>
  own(c, c.var.world.appointmentRequests).filter(
    ({ slot_at, slot_state }) =>
      slot_at !== null && Date.parse(slot_at) > Date.now() && /^(requested|confirmed)$/.test(String(slot_state)),
  );

/**
 * Takes the call first and returns a function for one row, so that it can be handed to map. Each
 * booking's moment is turned into a day before comparing, so a slot at any hour of the last day
 * counts. Closures that overlap both count the same booking.
 */
export const showClosure = (c: Call) => (closure: ClosureRow & { readonly public_reason: string }) => ({
  ...closure,
  label: REASON_LABELS[closure.public_reason],
  state: stateOf(closure),
  appointment_requests: activeBookings(c)
    .map(({ slot_at }) => dayOf(slot_at).toString())
    .filter((booked) => booked >= closure.starts_on && booked <= closure.ends_on).length,
});

/**
 * "2025-04-23" becomes "23 Nisan".
 */
const dayMonth = (day: string) =>
  Temporal.PlainDate.from(day).toLocaleString('tr-TR', { day: 'numeric', month: 'long' });

/** The closed days that today belongs to, as the summary of the day names them. */
export function closedToday(c: Call) {
  // Should several closures cover today, the first stored one names the day.
  const closure = own(c, c.var.world.closures).find((row) => stateOf(row) === 'current');
  if (!closure) return null;
  const { starts_on, ends_on, public_reason } = closure;
  // The set drops the second date when a closure lasts one day: "23 Nisan" instead of "23 Nisan-23
  // Nisan".
  return {
    label: REASON_LABELS[public_reason],
    range_label: [...new Set([starts_on, ends_on])].map(dayMonth).join('-'),
  };
}

/** Days on which the whole workshop is closed. */
export const closures = api()
  .get('/business/closures', member('booking.settings'), (c) =>
    data(c, { items: own(c, c.var.world.closures).map(showClosure(c)) }),
  )
  .post('/business/closures', member('booking.settings'), once, async (c) => {
    const sent = await body(c, { ...CLOSED_DAYS, public_reason: oneOf(Object.keys(REASON_LABELS)) });
    checkDays(sent);
    // A reason that was left out is stored as null, so the field is present either way.
    const closure = {
      ...sent,
      reason: sent.reason ?? null,
      id: nextId(),
      business_id: Number(c.var.member.business.id),
    };
    // Bookings in these days are left as they are. The answer tells how many there are.
    c.var.world.closures.push(closure);
    return data(c, showClosure(c)(closure), 201);
  })
  .delete('/business/closures/:id', member('booking.settings'), (c) => {
    const { world } = c.var;
    // Checks that the closure belongs to this workshop before remove, which is given nothing but
    // the id.
    const closure = ownRecord(c, world.closures, c.req.param('id'), 'Kapalı gün bulunamadı.');
    remove(world, 'closures', closure.id);
    return c.json({ message: 'Kapalı gün silindi; bu günlere yeniden randevu alınır.' });
  });
