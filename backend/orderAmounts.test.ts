/*
 * Compares the server's order sums with those of `ServiceOrder` on 3,000 random orders. Amounts
 * are drawn in whole kuruş and divided by 100 at the end, so the expected values gather no
 * rounding errors.
 */
import { expect, test } from 'vitest';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { Dice } from '~/testing/storm/Dice';
import { owedOf, revenueOf, settle } from './orderAmounts.ts';
import { demoWorld } from './world.ts';

test('the phone and the server agree on every kuruş of an order, and one that is fully paid owes none', () => {
  const [sample] = demoWorld().serviceOrders;
  const dice = new Dice(1);
  for (let i = 0; i < 3_000; i++) {
    const labor = dice.between(0, 1_000_000);
    const parts = dice.between(0, 300_000);
    const discount = dice.between(0, 100_000);
    // A discount above labor and parts gives a price of zero, not a negative one.
    const price = Math.max(0, labor + parts - discount);
    const paid = dice.pick([0, price, dice.between(0, price)]);
    const status = dice.pick(['ready', 'canceled']);
    const amounts = { labor_amount: labor / 100, parts_amount: parts / 100, discount_amount: discount / 100 };
    const row = settle({ ...sample!, ...amounts, paid_amount: paid / 100, payment_status: 'unpaid', status });
    const order = ServiceOrder.fromJson(row);

    // A canceled order with a price of 900 and 200 paid brings in 200 and owes nothing.
    const revenue = status === 'canceled' ? paid : price;
    const expected = [revenue / 100, (revenue - paid) / 100];
    expect([revenueOf(row), owedOf(row)]).toEqual(expected);
    expect([ServiceOrder.revenueAmount(order), ServiceOrder.remainingAmount(order)]).toEqual(expected);
    if (paid > 0) expect(row.payment_status).toBe(revenue === paid ? 'paid' : 'partially_paid');
  }
});
