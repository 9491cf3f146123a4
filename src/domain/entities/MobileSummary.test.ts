/*
 * Pins down how a summary is read from the reply's data envelope: lenient about counts and unknown
 * keys, strict about sums of money. The tests all go through parseMobileSummary, so the private
 * readers are covered only by way of it.
 */
import { expect, test } from 'vitest';
import { parseMobileSummary } from './MobileSummary';

const summary = (data: object) => parseMobileSummary({ data: { dashboard: {}, ...data } });

test('counts are read from numbers and texts, and one that is missing is 0', () => {
  // 2.9 loses its fraction, while null and 'x' fall back to 0 just like keys that aren't sent at
  // all, such as intake_today.
  const dashboard = { open: '7', ready: 2.9, unpaid: null, due_today: 'x', remaining_total: '1250.5' };
  expect(summary({ dashboard })?.dashboard).toEqual({
    open: 7,
    intakeToday: 0,
    ready: 2,
    waitingParts: 0,
    waitingApproval: 0,
    dueToday: 0,
    unpaid: 0,
    remainingTotal: 1250.5,
  });
});

test('payments by unknown methods add up under "other", and statuses that the app does not know are left out', () => {
  // The sum for other becomes 20 + 5 + 1 = 26, and card gets no key at all, since null is no sum.
  const by_method = { bank_transfer: '150.5', cash: 100, cheque: 20, other: 5, crypto: 1, card: null };
  const read = summary({
    month: { count: 3, by_method },
    status_counts: { in_progress: 3, waitingParts: 2, towed: 1 },
  });
  expect(read?.month.byMethod).toEqual({ bankTransfer: 150.5, cash: 100, other: 26 });
  expect(read?.previousMonth).toEqual({ count: 0, byMethod: {} });
  expect(read?.statusCounts).toEqual({ inProgress: 3, waitingParts: 2 });
});

test('there is no summary without the counts of the day, nor with a sum that is no number', () => {
  expect(parseMobileSummary({ data: { month: { count: 3 } } })).toBeUndefined();
  expect(parseMobileSummary({ dashboard: {} })).toBeUndefined();
  expect(() => summary({ month: { revenue: '1.250,50' } })).toThrow('a number was expected');
});
