/*
 * Works out a month's order count, revenue and collections, preferring the server's numbers to
 * sums over the given orders.
 */
import { sumOf } from '~/core/utils/sumOf';
import type { MonthCounts } from '~/domain/entities/MobileSummary';
import { type PricedOrder, ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { PaymentMethod } from '~/domain/enums/PaymentMethod';

/**
 * The filters make a new array, so sorting by the largest payment leaves the caller's orders as
 * they were.
 */
export const paidOf = (orders: readonly ServiceOrder[]): PricedOrder[] =>
  orders
    .filter(ServiceOrder.isPriced)
    .filter(({ paidAmount }) => paidAmount > 0)
    .sort((a, b) => b.paidAmount - a.paidAmount);

/**
 * An order without a payment method is added under "other".
 */
function paidByMethod(orders: readonly ServiceOrder[]): MonthCounts['byMethod'] {
  const sums: Partial<Record<PaymentMethod, number>> = {};
  for (const { paymentMethod = 'other', paidAmount } of paidOf(orders)) {
    sums[paymentMethod] = sumOf([sums[paymentMethod] ?? 0, paidAmount]);
  }
  return sums;
}

/** What the server has counted. What it leaves out is added up from the orders that the phone knows. */
export const monthFigures = (orders: readonly ServiceOrder[], sent?: MonthCounts): MonthCounts => ({
  count: sent?.count ?? orders.filter(ServiceOrder.counts).length,
  revenue: sent?.revenue ?? sumOf(orders.map(ServiceOrder.revenueAmount)),
  collected: sent?.collected ?? sumOf(orders.map(({ paidAmount }) => paidAmount)),
  byMethod: sent?.byMethod ?? paidByMethod(orders),
});
