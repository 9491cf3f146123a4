/*
 * Checks the rules around booking without drawing a page: paging through the calendar, which day
 * is shown, what a BookingDraft keeps, sends and reports, and how appointments and prices read.
 * Drafts are driven through their public methods and controllers, then judged by their state or by
 * the wish they build.
 */
import { expect, test } from 'vitest';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { Appointment, type BookingDay } from '~/domain/entities/Appointment';
import type { GarageVehicle } from '~/domain/entities/GarageVehicle';
import { appointmentLine, quotedPrice } from './appointmentTexts';
import { BookingDraft } from './BookingDraft';
import { nextBookingPage, shownDay } from './bookingCalendar';

/**
 * 06:00 UTC is 09:00 in Istanbul, so `start` and `time` name the same moment.
 */
const nine = { start: '2025-12-31T06:00:00Z', time: '09:00', available: true };
const day = (date: string, slots = [nine], closed = false): BookingDay => ({ date, label: date, closed, slots });

test('a full page of the calendar leads to the next one, over the end of the year', () => {
  // Fourteen days, from the 18th to the 31st, so the next page has to begin in the new year.
  const days = Array.from({ length: 14 }, (_, i) => day(`2025-12-${18 + i}`));
  expect(nextBookingPage(days)).toBe('2026-01-01');
  // Thirteen days are no full page, so nothing follows.
  expect(nextBookingPage(days.slice(1))).toBeUndefined();
  // Fourteen entries again, but the last is not a date to count on from.
  expect(nextBookingPage([...days.slice(1), day('yarın')])).toBeUndefined();
});

test('the first day with a free time is shown until another is chosen', () => {
  // The first day is closed despite its free time and the second has no free time left, so only
  // the third qualifies.
  const days = [day('2025-12-29', [nine], true), day('2025-12-30', [{ ...nine, available: false }]), day('2025-12-31')];
  expect(shownDay(days, undefined)?.date).toBe('2025-12-31');
  expect(shownDay(days, '2025-12-30')?.date).toBe('2025-12-30');
  // The chosen day is not in the list and neither of the two has a time to offer, so the first one
  // is shown.
  expect(shownDay(days.slice(0, 2), '2025-12-31')?.date).toBe('2025-12-29');
  expect(shownDay([], undefined)).toBeUndefined();
});

test('a time that somebody else has taken is no longer chosen; after other failures it stays', () => {
  const draft = new BookingDraft();
  draft.chooseSlot(nine);
  draft.refused(new Error('offline'));
  // An ordinary error must leave the choice alone, down to the same object.
  expect(draft.state.slot).toBe(nine);
  draft.refused(new CustomerApiException('Doldu', { code: 'slot_unavailable', statusCode: 409 }));
  expect(draft.state).toMatchObject({ slot: undefined, error: 'Doldu' });
});

test('a booking that comes back after weeks opens the calendar on days that are still to come', async () => {
  // Counted from today, so that the test does not age: the page from 20 days ago is dropped on
  // restoring, the one in 14 days stays.
  const [past, coming] = [-20, 14].map((days) => IstanbulTime.today().add({ days }).toString());
  const draft = new BookingDraft();
  await draft.restore({ choices: { pages: [past, coming] } });
  expect(draft.state.pages).toEqual([coming]);
});

test('only what can be seen in the form is sent', () => {
  const draft = new BookingDraft('0532 1');
  const clio = { id: 7, plateDisplay: '34 ZYN 415' } as GarageVehicle;
  // Built anew on each call, since it reads the draft as it is at that moment.
  const wish = () => draft.wish('usta', nine, { vehicles: [clio], accountPhone: '0532 1' });
  draft.plate.text = ' 06 ABC 12 ';
  draft.phone.text = '0532 2';
  draft.change({ savePhone: true });
  expect(wish()).toMatchObject({ plate: '06 ABC 12', vehicleId: undefined, note: undefined, savePhone: true });
  // Trimmed, this equals the account's number, so there is nothing to save although `savePhone` is
  // still set.
  draft.phone.text = '0532 1 ';
  draft.change({ vehicleId: 7 });
  expect(wish()).toMatchObject({ plate: '34 ZYN 415', vehicleId: 7, phone: '0532 1', savePhone: false });
  // No vehicle has the id 8, so the id is left out and the typed plate counts again.
  draft.change({ vehicleId: 8 });
  expect(wish()).toMatchObject({ plate: '06 ABC 12', vehicleId: undefined });
});

test('what is wrong with a field stands there until somebody types in it', () => {
  const draft = new BookingDraft();
  expect(draft.checkPhone()).toBe(false);
  // The same words stand above the form and at the field, which is how `corrected` knows to clear
  // both.
  expect(draft.state.error).toBe(draft.state.fieldErrors.phone);
  draft.corrected('phone');
  expect(draft.state).toMatchObject({ error: undefined, fieldErrors: {} });
  // With this code the message itself goes to the phone field, and the error for `note` that came
  // along is not kept.
  draft.refused(new CustomerApiException('Numara gerekli', { code: 'phone_required', fieldErrors: { note: 'Uzun' } }));
  expect(draft.state.fieldErrors).toEqual({ phone: 'Numara gerekli' });
  draft.corrected('phone');
  expect(draft.state.fieldErrors).toEqual({});
});

// A time with Z is moved to Istanbul, from 07:00 to 10:00, while one without an offset is read as
// local. The slot's label goes before the status label.
test.each([
  [
    { slot_at: '2025-03-07T07:00:00Z', status_label: 'Yeni', slot_state_label: 'Onaylandı' },
    '07.03.2025 10:00 · Onaylandı',
  ],
  [{ slot_at: '2025-03-07T10:00:00' }, '07.03.2025 10:00'],
  [{ slot_at: 'Mart 7', status_label: 'Yeni' }, 'Mart 7 · Yeni'],
  [{ preferred_date: '2025-03-07' }, 'İstenen gün: 07.03.2025'],
  [{ preferred_date: 'haftaya' }, 'İstenen gün: haftaya'],
  [{}, ''],
])('an appointment of %j reads "%s"', (json, line) =>
  expect(appointmentLine(Appointment.fromJson({ id: 1, ...json })!)).toBe(line),
);

test('a price is a range only when it ends higher', () => {
  const price = (quoted_amount?: number, quoted_amount_max?: number) =>
    quotedPrice(Appointment.fromJson({ id: 1, quoted_amount, quoted_amount_max })!);
  expect([price(), price(0), price(900, 900), price(900, 1_200.5)]).toEqual([
    undefined,
    '₺0',
    '₺900',
    '₺900 - ₺1.200,50',
  ]);
});
