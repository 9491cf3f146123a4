import { expect, test } from 'vitest';
import { formatMinutesShort } from '~/core/utils/formatMinutesShort';
import { formatShiftElapsed, formatTimeAgo } from './shiftTimes';

test.each([
  [59, "1 dk'dan az"],
  [59 * 60 + 59, '59 dk'],
  [3600, '1 sa 0 dk'],
  [125 * 60, '2 sa 5 dk'],
])('a shift of %i seconds: %s', (seconds, text) => {
  expect(formatShiftElapsed(Temporal.Duration.from({ seconds }))).toBe(text);
});

test.each([
  [-90, 'az önce'],
  [59, 'az önce'],
  [60, '1 dk önce'],
  [24 * 3600 - 1, '23 sa önce'],
  [24 * 3600, '1 gün önce'],
])('%i seconds ago: %s', (seconds, text) => {
  const now = Temporal.Instant.from('2025-03-14T09:00:00Z');
  expect(formatTimeAgo(now.subtract({ seconds }), now)).toBe(text);
});

test.each([
  [59, '59 dk'],
  [60, '1 sa'],
  [1439, '23 sa'],
  [2879, '1 gün'],
])('%i minutes, in short: %s', (minutes, text) => {
  expect(formatMinutesShort(minutes)).toBe(text);
});
