import type { OrderRow } from './seeds/orders.ts';

export const now = (): string => new Date().toISOString();

/** The time so many days from now. */
export const inDays = (days: number): string => new Date(Date.now() + days * 86_400_000).toISOString();

export const today = (): Temporal.PlainDate => Temporal.Now.plainDateISO('+03:00');

/** The Istanbul day so many days from now, as "2025-03-14". */
export const dayIn = (days: number): string => today().add({ days }).toString();

/** The Istanbul day of a time. */
export const dayOf = (time: unknown): Temporal.PlainDate =>
  Temporal.Instant.from(String(time)).toZonedDateTimeISO('+03:00').toPlainDate();

export const sum = (amounts: number[]): number => amounts.reduce((total, amount) => total + amount, 0);

/** Delivered or given up: nothing more is done to the vehicle. */
export const isClosed = (order?: Readonly<Record<string, unknown>>): boolean =>
  order?.status === 'delivered' || order?.status === 'canceled';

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

/** How many there are of each. */
export function tally(keys: string[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const key of keys) counts[key] = (counts[key] ?? 0) + 1;
  return counts;
}
