/*
 * Checks how `parseWeeklyTrend` filters weeks and hides revenue, with and without a `data`
 * wrapper.
 */
import { expect, test } from 'vitest';
import { parseWeeklyTrend } from './WeeklyTrend';

/**
 * Mixed on purpose: 4.9 is cut to 4, texts are read as numbers, and the second week has no date.
 */
const series = [
  { week_start: '2025-03-03', orders: 4.9, revenue: '1250.5' },
  { orders: 9, revenue: 9 },
  { week_start: '2025-03-10', orders: '6' },
];

test('a week without a date is left out, and revenue shows only where the server includes it', () => {
  expect(parseWeeklyTrend({ data: { series, includes_revenue: true } })?.points).toEqual([
    { orders: 4, revenue: 1250.5 },
    { orders: 6, revenue: 0 },
  ]);
  // A 1 is not taken for true.
  expect(parseWeeklyTrend({ series, includes_revenue: 1 })).toEqual({
    includesRevenue: false,
    points: [{ orders: 4 }, { orders: 6 }],
  });
  expect(parseWeeklyTrend({ data: {} })).toBeUndefined();
});
