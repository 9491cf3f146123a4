import { sumOf } from '../src/core/utils/sumOf.ts';
import { dayOf } from './figures.ts';
import type { OrderRow } from './seeds/orders.ts';

/** Whether it is one of the workshop's orders wherever these are counted. */
export const counts = ({ status }: Pick<OrderRow, 'status'>): boolean => status !== 'canceled';

const priceOf = ({ labor_amount, parts_amount, discount_amount }: OrderRow): number =>
  Math.max(0, sumOf([labor_amount, parts_amount, -discount_amount]));

/** What an order brings in: of one that was canceled, what was paid for it and kept. */
export const revenueOf = (order: OrderRow): number => (counts(order) ? priceOf(order) : order.paid_amount);

export const owedOf = (order: OrderRow): number => Math.max(0, sumOf([revenueOf(order), -order.paid_amount]));

export function paymentStatus(order: OrderRow): string {
  if (priceOf(order) === 0 || order.paid_amount === 0) return 'unpaid';
  return owedOf(order) === 0 ? 'paid' : 'partially_paid';
}

/** Lets the payment status follow the amounts, but for an open account, which somebody grants. */
export function settle(order: OrderRow): OrderRow {
  if (order.payment_status !== 'open_account') order.payment_status = paymentStatus(order);
  return order;
}

/** The orders that were taken in on such days. Each day is looked at once, however many there were on it. */
export function takenOn(orders: readonly OrderRow[], isWanted: (day: Temporal.PlainDate) => boolean): OrderRow[] {
  const known = new Map<Temporal.PlainDate, boolean>();
  return orders.filter(({ intake_at }) => {
    const day = dayOf(intake_at);
    const wanted = known.get(day) ?? isWanted(day);
    known.set(day, wanted);
    return wanted;
  });
}
