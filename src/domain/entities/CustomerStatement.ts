/*
 * Reads a customer's totals and open orders from the server's JSON. The three amounts are taken as
 * sent: the outstanding one is not worked out from billed minus paid. A figure that can't be read
 * becomes 0, which looks like a real zero.
 */
import { decimal, integer, type JsonObject, sentObjects } from '~/core/utils/json';
import { StatementOpenOrder } from './StatementOpenOrder';

/** A customer's account with the workshop, in lira. */
export interface CustomerStatement {
  readonly totalBilled: number;
  readonly totalPaid: number;
  readonly totalOutstanding: number;
  readonly ordersCount: number;
  readonly remindersSent: number;
  readonly openOrders: readonly StatementOpenOrder[];
}

export const CustomerStatement = {
  fromJson: (json: JsonObject): CustomerStatement => ({
    totalBilled: decimal(json.total_billed) ?? 0,
    totalPaid: decimal(json.total_paid) ?? 0,
    totalOutstanding: decimal(json.total_outstanding) ?? 0,
    ordersCount: integer(json.orders_count) ?? 0,
    remindersSent: integer(json.reminders_sent) ?? 0,
    openOrders: sentObjects(json.open_orders).map(StatementOpenOrder.fromJson),
  }),
};
