import { sumOf } from '~/core/utils/sumOf';
import type { MonthCounts } from '~/domain/entities/MobileSummary';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { PaymentMethod } from '~/domain/enums/PaymentMethod';

export const paidOf = (orders: readonly ServiceOrder[]): ServiceOrder[] =>
  orders.filter(({ paidAmount }) => paidAmount > 0).sort((a, b) => b.paidAmount - a.paidAmount);

function paidByMethod(orders: readonly ServiceOrder[]): MonthCounts['byMethod'] {
  const sums: Partial<Record<PaymentMethod, number>> = {};
  for (const { paymentMethod = 'other', paidAmount } of paidOf(orders)) {
    sums[paymentMethod] = sumOf([sums[paymentMethod] ?? 0, paidAmount]);
  }
  return sums;
}

/** What the server has counted. What it leaves out is added up from the orders that the phone knows. */
export const monthFigures = (orders: readonly ServiceOrder[], sent?: MonthCounts): Required<MonthCounts> => ({
  count: sent?.count ?? orders.length,
  revenue: sent?.revenue ?? sumOf(orders.map(ServiceOrder.totalAmount)),
  collected: sent?.collected ?? sumOf(orders.map(({ paidAmount }) => paidAmount)),
  byMethod: sent?.byMethod ?? paidByMethod(orders),
});
