/*
 * Checks that an employee's figures come without amounts, and that a date range reaches the server
 * as plain days and is kept on a reload. Both tests read through a signed-in session.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { weeklyTrendProvider } from '~/features/reports/weeklyTrendProvider';
import { signIn } from '~/testing/session';
import { mobileSummaryProvider } from './mobileSummary';

test('a member who may not see amounts gets the counts alone', async () => {
  const { container } = await signIn('employee');
  const summary = await container.read(mobileSummaryProvider().future);
  const trend = await container.read(weeklyTrendProvider.future);
  expect(summary?.dashboard.open).toBeGreaterThan(0);
  // Withheld amounts must be undefined, since a 0 would read as a workshop that earned nothing.
  expect([summary?.dashboard.remainingTotal, summary?.month.revenue]).toEqual([undefined, undefined]);
  expect([trend?.includesRevenue, trend?.points.length]).toEqual([false, 8]);
});

test('a range is sent as two days, and a write elsewhere loads the figures anew', async () => {
  const { container, world } = await signIn();
  const summary = mobileSummaryProvider({
    from: Temporal.PlainDate.from('2025-03-01'),
    to: Temporal.PlainDate.from('2025-03-14'),
  });
  container.listen(summary, () => {});
  await container.read(summary.future);
  bumpDataVersionRef(container);
  await container.read(summary.future);
  // Expected twice: once from the first load and once from the reload after the bump, with the
  // same range.
  const sent = '/api/reports/mobile-summary?from=2025-03-01&to=2025-03-14';
  expect(world.requests.map(({ path }) => path).filter((path) => path.includes('mobile-summary'))).toEqual([
    sent,
    sent,
  ]);
});
