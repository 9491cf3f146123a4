import { expect, test } from 'vitest';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { followsWork, workBeside } from './workTotal';

/** Of lines by their totals; what is negative was cancelled, and null has no price. */
const work = (...totals: (number | null)[]) =>
  totals.map((total) =>
    OrderWorkItem.fromJson({ total: total && Math.abs(total), status: (total ?? 0) < 0 ? 'cancelled' : 'done' }),
  );

test('an amount that was agreed on is no sum of the work, however much of that was cancelled, and is known at once', () => {
  const odd = (i: number) => 1_000.01 + i * i * 7.13;
  const items = work(...Array.from({ length: 60 }, (_, i) => (i % 2 ? odd(i) : -odd(i))));
  const [first, , third] = items;
  const total = items.reduce((sum, item) => sum + (OrderWorkItem.isCancelled(item) ? 0 : item.total!), 0);
  const amounts = [total, total + first!.total! + third!.total!, 40_000];
  expect(amounts.map((amount) => followsWork(items, amount))).toEqual([true, true, false]);
});

test.each([
  ['all of it is in the amount', work(900, -500), 900, undefined],
  ['more was added', work(900, 6_000.5), 900, { total: 6_900.5, unpriced: 0 }],
  ['it was cancelled', work(-900), 900, { total: 0, unpriced: 0 }],
  ['some has no price', work(900, null), 900, { total: 900, unpriced: 1 }],
  ['none has a price', work(null), 0, { total: 0, unpriced: 1 }],
  ['an amount was agreed on for all of it', work(null, null), 900, undefined],
  ['the member sees no amounts', work(900), undefined, undefined],
])('what whoever takes the money reads of the work when %s', (_, items, laborAmount, expected) => {
  expect(workBeside(items, laborAmount)).toEqual(expected);
});
