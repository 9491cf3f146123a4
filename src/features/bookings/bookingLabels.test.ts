/*
 * Pins the labels at the points where their wording changes, with a fixed `now` handed in instead
 * of the clock. Deadlines are given as seconds from that moment, and bookings as a few fields laid
 * over a partial item.
 */
import { expect, test } from 'vitest';
import { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import {
  bookingChipLabel,
  bookingResponseIsUrgent,
  bookingResponseLeftLabel,
  bookingSlotShortLabel,
} from './bookingLabels';

/**
 * 09:30 in Istanbul, on a Monday.
 */
const now = Temporal.Instant.from('2026-01-05T06:30:00Z');
const MINUTE = 60;
const HOUR = 60 * MINUTE;

// Urgent ends at exactly one hour: 3,570 seconds are urgent, 3,600 are not. Once a full day is
// left the minutes are dropped, so 24 hours and 5 minutes read as one day.
test.each([
  [0, 'Yanıt süresi doldu', false],
  [-HOUR, 'Yanıt süresi doldu', false],
  [30, 'Yanıt için 1 dakikadan az', true],
  [59 * MINUTE + 30, 'Yanıt için 59 dk', true],
  [HOUR, 'Yanıt için 1 sa', false],
  [2 * HOUR + 15 * MINUTE, 'Yanıt için 2 sa 15 dk', false],
  [24 * HOUR + 5 * MINUTE, 'Yanıt için 1 gün', false],
  [27 * HOUR + 5 * MINUTE, 'Yanıt için 1 gün 3 sa', false],
])('%i seconds left to answer: %s', (seconds, label, isUrgent) => {
  const deadline = now.add({ seconds });
  expect([bookingResponseLeftLabel(deadline, now), bookingResponseIsUrgent(deadline, now)]).toEqual([label, isUrgent]);
});

// A confirmed time equal to `now` has passed, and this beats the server's own label. Otherwise
// that label comes first, then our word for the state, and an unknown state is shown as it is.
test.each<[Partial<AppointmentRequestItem>, string]>([
  [{ slotState: 'confirmed', slotStateLabel: 'Kesin', slotAt: now }, 'Saati geçti'],
  [{ slotState: 'confirmed', slotStateLabel: 'Kesin', slotAt: now.add({ minutes: 1 }) }, 'Kesin'],
  [{ slotState: 'confirmed' }, 'Onaylandı'],
  [{ slotState: 'requested', slotAt: now }, 'Onay bekliyor'],
  [{ slotState: 'moved' }, 'moved'],
  [{}, ''],
])('the state of %j: %s', (item, label) => {
  expect(bookingChipLabel({ ...AppointmentRequestItem.partial('1', 'new'), ...item }, now)).toBe(label);
});

test('a time with its day, as short as it can be', () => {
  expect(bookingSlotShortLabel(now)).toBe('Pzt 5 Oca 09:30');
});
