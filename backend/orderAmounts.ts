import type { OrderRow } from './seeds/orders.ts';

/** What an order comes to. */
export const totalOf = (order: OrderRow): number =>
  Math.max(0, order.labor_amount + order.parts_amount - order.discount_amount);

export const owedOf = (order: OrderRow): number => Math.max(0, totalOf(order) - order.paid_amount);

function paymentStatus(order: OrderRow): string {
  if (totalOf(order) === 0 || order.paid_amount === 0) return 'unpaid';
  return owedOf(order) === 0 ? 'paid' : 'partially_paid';
}

/** Lets the payment status follow the amounts, but for an open account, which somebody grants. */
export function settle(order: OrderRow): OrderRow {
  if (order.payment_status !== 'open_account') order.payment_status = paymentStatus(order);
  return order;
}
