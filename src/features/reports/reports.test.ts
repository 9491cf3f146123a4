/*
 * Checks the sums and lists of the reports without rendering anything. The cases sit on the edges:
 * midnight in Istanbul, the turn of the year, amounts that floating point cannot hold exactly, and
 * figures that are missing as against zero.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { DateRange } from '~/core/utils/DateRange';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { growth } from './growth';
import { monthFigures } from './monthFigures';
import { reportedOrders, takenIn } from './reportedOrders';

/**
 * Ids follow the order of the rows from 1, which is how the expectations name them. Labor defaults
 * to 0 because an order without any amount would count as unpriced.
 */
const orders = (rows: readonly object[]) =>
  rows.map((row, i) => ServiceOrder.fromJson({ id: i + 1, labor_amount: 0, ...row }));
const ids = (listed: readonly ServiceOrder[] = []) => listed.map(({ id }) => Number(id));

test('an order belongs to the Istanbul month in which the car came, in January too', async () => {
  // Istanbul is three hours ahead of UTC, so it is already 00:05 on 1 January 2025 there.
  onTestFinished(AppClock.replace(() => Temporal.Instant.from('2024-12-31T21:05:00Z')));
  const owed = { labor_amount: 500, paid_amount: 100 };
  const { open, dueToday, unpaid, month, previousMonth } = await reportedOrders(
    orders([
      { intake_at: '2024-12-31T21:00:00Z', estimated_delivery_at: '2025-01-01T20:59:00Z' },
      { intake_at: '2024-12-31T20:59:59Z', estimated_delivery_at: '2025-01-01T21:00:00Z' },
      { intake_at: '2024-11-30T21:00:00Z', status: 'delivered', estimated_delivery_at: '2025-01-01', ...owed },
      { intake_at: '2024-11-30T20:59:59Z', status: 'canceled', ...owed },
      { intake_at: '2025-01-01T09:00:00Z', status: 'canceled', ...owed },
    ]),
  );
  // Order 1 is due at 23:59 today and order 2 a minute later, which is tomorrow. Order 3 is
  // delivered, so it is neither open nor due, but still owed for. Orders 4 and 5 are canceled and
  // owe nothing, yet 5 stays in its month; 4 came one second before December.
  expect([open, dueToday, unpaid, month, previousMonth].map((listed) => ids(listed))).toEqual([
    [1, 2],
    [1],
    [3],
    [1, 5],
    [2, 3],
  ]);
});

test('both ends of a range belong to it', () => {
  const [from, to] = ['2025-03-03', '2025-03-05'].map((day) => Temporal.PlainDate.from(day)) as [never, never];
  const taken = ['2025-03-02T20:59:00Z', '2025-03-02T21:00:00Z', '2025-03-05T20:59:59Z', '2025-03-05T21:00:00Z'];
  // The ends are passed the wrong way round on purpose of the case and still make the same range.
  // Orders 2 and 3 came at the first and the last second of it.
  expect(ids(takenIn(DateRange.between(to, from), orders(taken.map((intake_at) => ({ intake_at })))))).toEqual([2, 3]);
});

test('each sum that the server leaves out is added up on the phone, to the kuruş', () => {
  const known = orders([
    { labor_amount: 100.1, parts_amount: 200.2, paid_amount: 0.1, payment_method: 'card' },
    { labor_amount: 50, discount_amount: 80, paid_amount: 0.2, payment_method: 'card' },
    { labor_amount: 40, paid_amount: 30 },
    { payment_method: 'cash' },
    { labor_amount: 900, paid_amount: 0.7, payment_method: 'card', status: 'canceled' },
  ]);
  // Revenue is 300.30 + 0 + 40 + 0 + 0.70: a discount above the price counts as zero, and a
  // canceled order only with what was paid. The card payments 0.10, 0.20 and 0.70 make 1, and 30
  // without a method goes to other. The canceled order is not in the count.
  const own = { count: 4, revenue: 341, collected: 31, byMethod: { card: 1, other: 30 } };
  expect(monthFigures(known)).toEqual(own);
  // A zero or an empty set from the server is an answer and is kept; only absent fields are filled
  // in.
  expect(monthFigures(known, { count: 0, byMethod: {} })).toEqual({ ...own, count: 0, byMethod: {} });
  expect(monthFigures(known, { count: 9, revenue: 0, byMethod: {} })).toMatchObject({ revenue: 0, collected: 31 });
  const withheld = { revenue: undefined, collected: undefined };
  // One order without a price withholds both sums, as they would be too low.
  expect(monthFigures([...known, ServiceOrder.fromJson({})])).toMatchObject(withheld);
});

// 875 after 1000 is down by 12.5%, shown as 13. After a month of zero no percentage can be formed,
// so the label says that there is no data, or is a dash if both are zero.
test.each([
  [1150, 1000, '+₺150 (%15)'],
  [875, 1000, '−₺125 (%13)'],
  [0.3, 0.1, '+₺0,20 (%200)'],
  [70, 70, '+₺0 (%0)'],
  [70, 0, 'geçen ay veri yok'],
  [39006.59, 26186.59, '+₺12.820 (%49)'],
  [0, 0, '—'],
  [undefined, 70, '—'],
])('%d after %d is "%s"', (current, previous, label) => {
  expect(growth(current, previous).label).toBe(label);
});
