/*
 * Feeds pairs of state and time through `of` and `text` and compares the finished Turkish line.
 */
import { expect, test } from 'vitest';
import { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { BookingTodaySummary } from './BookingTodaySummary';

/**
 * Istanbul is three hours ahead of UTC: this is 23:30 on 5 January, and the next one is already
 * midnight of the 6th.
 */
const LATE_TODAY = '2026-01-05T20:30:00Z';
const TOMORROW = '2026-01-05T21:00:00Z';

// A request without a time counts as waiting, but not for today.
test.each<[[state: string, at?: string][], string]>([
  [
    [
      ['confirmed', LATE_TODAY],
      ['requested', LATE_TODAY],
    ],
    'Bugün 2 randevu · 1 onay bekliyor',
  ],
  [[['requested', TOMORROW], ['requested']], 'Bugün randevu yok · 2 onay bekliyor'],
  [
    [
      ['confirmed', TOMORROW],
      ['cancelled', LATE_TODAY],
    ],
    'Bugün randevu yok',
  ],
])('%j: %s', (requests, text) => {
  const today = Temporal.PlainDate.from('2026-01-05');
  const items = requests.map(([slot_state, slot_at]) => AppointmentRequestItem.fromJson({ slot_state, slot_at }));
  expect(BookingTodaySummary.text(BookingTodaySummary.of(items, today))).toBe(text);
});
