import { decimal, integer, isObject, type JsonObject } from '~/core/utils/json';
import { StatementOpenOrder } from './StatementOpenOrder';
import { sentList } from './sentList';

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
    totalBilled: decimal(json.total_billed),
    totalPaid: decimal(json.total_paid),
    totalOutstanding: decimal(json.total_outstanding),
    ordersCount: integer(json.orders_count) ?? 0,
    remindersSent: integer(json.reminders_sent) ?? 0,
    openOrders: sentList(json.open_orders).filter(isObject).map(StatementOpenOrder.fromJson),
  }),
};
