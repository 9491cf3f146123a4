/*
 * Holds RemainingLabel to its Turkish wording, table by table: the time left in long and short
 * form, a moment told as day and clock, and the suffix that follows a clock time.
 */
import { expect, test } from 'vitest';
import { RemainingLabel } from './RemainingLabel';

// The rows sit on the edges: 3,599 seconds is still under an hour, 3,600 is exactly one.
test.each([
  [0, 'Süresi doldu', 'Süresi doldu'],
  [3_599, '1 saatten az kaldı', '1 saatten az kaldı'],
  [3_600, '1 saat kaldı', '1 saat kaldı'],
  [90_000, '1 gün 1 saat kaldı', '1 gün kaldı'],
  [172_800, '2 gün kaldı', '2 gün kaldı'],
])('%i seconds: %s', (seconds, long, short) => {
  expect([RemainingLabel.remaining(seconds), RemainingLabel.remainingShort(seconds)]).toEqual([long, short]);
});

test.each([
  ['2025-01-02T14:30+03:00', "bugün 14:30'da"],
  ['2025-01-03T09:00+03:00', "yarın 09:00'da"],
  ['2025-01-01T10:15+03:00', "1 Ocak 10:15'te"],
  ['2026-01-05T16:05+03:00', "5 Ocak 2026 16:05'te"],
])('%s happens %s', (time, expected) => {
  // 2 January 2025, 00:30 in Istanbul: still the 1st in UTC.
  const now = Temporal.Instant.from('2025-01-01T21:30:00Z');
  expect(RemainingLabel.at(Temporal.Instant.from(time), now)).toBe(expected);
});

// The minute decides the ending unless it is 0, then the hour does: 7:50 goes by 50, 20:00 by 20.
test.each([
  [18, 40, "'ta"],
  [12, 0, "'de"],
  [20, 0, "'de"],
  [0, 0, "'da"],
  [10, 0, "'da"],
  [7, 50, "'de"],
])('%i:%i takes %s', (hour, minute, suffix) => {
  expect(RemainingLabel.locativeSuffix(hour, minute)).toBe(suffix);
});
