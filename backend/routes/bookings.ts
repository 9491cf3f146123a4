/*
 * Keeps the calendar in which customers book: its settings, its closed days and the agenda of
 * booked times. Settings are checked field by field through `SETTINGS`, then for rules that join
 * two fields, and are stored whole per business; until then `firstBookingSettings` applies. Closed
 * days come from two lists, the calendar's own and the workshop's, which `closedDays` joins for
 * both the list and the agenda. Only the calendar's own can be added or removed here.
 */
import { api, body, type Call, can, data, member, once, own, ownRecord, query, refuse } from '../api.ts';
import { day, type Field, flag, oneOf, optional, textUpTo, wholeBetween } from '../fields.ts';
import { dayOf } from '../figures.ts';
import { firstBookingSettings } from '../seeds/bookings.ts';
import type { ClosureRow } from '../seeds/closures.ts';
import { nextId, remove } from '../world.ts';
import { showRequest } from './appointmentRequests.ts';
import { activeBookings, CLOSED_DAYS, checkDays, stateOf } from './closures.ts';

/**
 * Sent to the client by `settingsOf` and used by `SETTINGS` to check what comes back, so the
 * choices offered and the choices accepted stay the same.
 */
const OPTIONS = {
  slot_minutes_options: [30, 60, 90, 120],
  capacity_min: 1,
  capacity_max: 10,
  lead_minutes_options: [60, 120, 180, 360, 720, 1440, 2880],
  manual_min_lead_minutes: 120,
  horizon_days_options: [7, 14, 30, 60],
  confirm_window_options: [120, 240, 480, 720, 1440],
  cancel_cutoff_options: [60, 120, 240, 720, 1440],
  max_ranges_per_day: 3,
};

const TIME = /^([01]\d|2[0-3]):[0-5]\d$/;

/**
 * Comparing the times as text works because `TIME` demands two digits for the hour: "09:00" comes
 * before "17:30". A range must end later than it starts, so none can run past midnight.
 */
const isRange = (range: unknown): boolean =>
  Array.isArray(range) && range.length === 2 && range.every((at) => TIME.test(at)) && range[0] < range[1];

/**
 * An empty list is a valid day and means that nothing can be booked on it.
 */
const isDay = (ranges: unknown): boolean =>
  Array.isArray(ranges) && ranges.length <= OPTIONS.max_ranges_per_day && ranges.every(isRange);

/** Ranges by the days "0" to "6". */
const week: Field<typeof firstBookingSettings.weekly_hours> = {
  wanted: 'yedi günün saatleri',
  read(sent) {
    const days: [day: string, ranges: [string, string][]][] = Object.entries(Object(sent));
    // Keys of an object are distinct, so seven keys from "0" to "6" cover the whole week. Null
    // becomes an empty object, has no days and gives undefined.
    const isWeek = days.length === 7 && days.every(([day, ranges]) => /^[0-6]$/.test(day) && isDay(ranges));
    return isWeek ? Object.fromEntries(days) : undefined;
  },
};

const SETTINGS = {
  enabled: flag,
  slot_minutes: oneOf(OPTIONS.slot_minutes_options),
  capacity_per_slot: wholeBetween(OPTIONS.capacity_min, OPTIONS.capacity_max),
  min_lead_minutes: oneOf(OPTIONS.lead_minutes_options),
  horizon_days: oneOf(OPTIONS.horizon_days_options),
  confirm_mode: oneOf(['auto', 'manual']),
  confirm_window_minutes: oneOf(OPTIONS.confirm_window_options),
  cancel_cutoff_minutes: oneOf(OPTIONS.cancel_cutoff_options),
  weekly_hours: week,
  customer_note: optional(textUpTo(160)),
};

/**
 * `can_manage` and the options are worked out for each call and are not part of what is stored.
 */
const settingsOf = (c: Call) => ({
  ...(c.var.world.bookingSettings.get(c.var.member.business.id) ?? firstBookingSettings),
  can_manage: can(c, 'booking.settings'),
  options: OPTIONS,
});

/** The closed days of the calendar and of the whole workshop. */
const closedDays = (c: Call) => {
  const { bookingClosures, closures } = c.var.world;
  // The scope tells the two kinds apart, as ids alone don't show which list a row came from.
  return [
    ...own(c, bookingClosures).map((row) => ({ ...row, scope: 'booking' })),
    ...own(c, closures).map((row) => ({ ...row, scope: 'shop' })),
  ];
};

function agendaDay(c: Call, date: Temporal.PlainDate) {
  // Both ends belong to the closure, so one that starts and ends on the same day closes that day.
  // Dates in this form sort correctly as text.
  const isIn = ({ starts_on, ends_on }: ClosureRow) => starts_on <= `${date}` && `${date}` <= ends_on;
  // Plain requests without a slot state are left out. The value of the state isn't looked at, so
  // declined and cancelled bookings appear as well.
  const booked = own(c, c.var.world.appointmentRequests).filter(
    ({ slot_at, slot_state }) => slot_state && slot_at && dayOf(slot_at).equals(date),
  );
  // Temporal counts Monday as 1 and Sunday as 7, the stored week from "0", so Monday's hours are
  // under "0" and Sunday's under "6". A day is closed when its list is empty or a closure covers
  // it.
  return {
    date: date.toString(),
    closed: settingsOf(c).weekly_hours[date.dayOfWeek - 1]?.length === 0 || closedDays(c).some(isIn),
    items: booked.map(showRequest(c)),
  };
}

/** The calendar in which customers book a time. */
export const bookings = api()
  .get('/booking-settings', member('quotes.view'), (c) => data(c, settingsOf(c)))
  .put('/booking-settings', member('booking.settings'), async (c) => {
    const { customer_note = null, ...sent } = await body(c, SETTINGS);
    // Time is needed to answer by hand: a lead of 60 minutes is a valid option but passes only
    // with "auto", while 120 passes with both.
    if (sent.confirm_mode === 'manual' && sent.min_lead_minutes < OPTIONS.manual_min_lead_minutes) {
      refuse(422, 'Randevuları siz onaylıyorsanız en az 2 saat önceden randevu verilebilir.');
    }
    // A week without hours can still be saved while the calendar is switched off.
    if (sent.enabled && Object.values(sent.weekly_hours).every(({ length }) => length === 0)) {
      refuse(422, 'Takvimi açmak için en az bir güne randevu saati girin.');
    }
    // Replaces the earlier settings as a whole, so a note left out is cleared to null.
    c.var.world.bookingSettings.set(c.var.member.business.id, { ...sent, customer_note });
    return c.json({ data: settingsOf(c), active_bookings: activeBookings(c).length });
  })

  .get('/booking-closures', member('quotes.view'), (c) => {
    const coming = closedDays(c)
      .map((row) => ({ ...row, state: stateOf(row) }))
      .filter(({ state }) => state !== 'past');
    // Sorting in place is fine here, since `coming` is a new array and the world's lists keep
    // their order.
    return data(
      c,
      coming.sort((a, b) => a.starts_on.localeCompare(b.starts_on)),
    );
  })
  .post('/booking-closures', member('booking.settings'), once, async (c) => {
    const { reason = null, ...days } = await body(c, CLOSED_DAYS);
    checkDays(days);
    // The id and the business come after the spread, so the server's values are the ones that
    // count.
    const closure = { ...days, reason, id: nextId(), business_id: c.var.member.business.id };
    c.var.world.bookingClosures.push(closure);
    return data(c, closure, 201);
  })
  .delete('/booking-closures/:id', member('booking.settings'), (c) => {
    const { world } = c.var;
    // Looks only among the calendar's own closures; a day closed for the whole workshop isn't
    // found here.
    const closure = ownRecord(c, world.bookingClosures, c.req.param('id'), 'Kapalı gün bulunamadı.');
    remove(world, 'bookingClosures', closure.id);
    return c.json({ message: 'Gün yeniden randevuya açıldı.' });
  })

  .get('/bookings/agenda', member('quotes.view'), (c) => {
    const { from, days } = query(c, { from: day, days: wholeBetween(1, 31) });
    const first = Temporal.PlainDate.from(from);
    // Counts from zero, so the first day is included: 7 days from a Monday end on Sunday. Days
    // without bookings are listed too, with no items.
    return data(c, { days: Array.from({ length: days }, (_, i) => agendaDay(c, first.add({ days: i }))) });
  });
