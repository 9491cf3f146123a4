/*
 * Works out dashboard figures from a list of orders, without asking the server. Both functions
 * leave out closed orders first; the count of today's intakes alone goes back to the full list.
 */
import { DateRange } from '~/core/utils/DateRange';
import { sumOf } from '~/core/utils/sumOf';
import type { DashboardCounts } from '~/domain/entities/MobileSummary';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';

export type DayCounts = Omit<DashboardCounts, 'unpaid' | 'remainingTotal'>;

/** What the server's summary would say, for when it can't be had. */
export function countOrders(orders: readonly ServiceOrder[], today: Temporal.PlainDate): DayCounts {
  const active = orders.filter((order) => !ServiceOrder.isClosed(order));
  const isToday = DateRange.test(DateRange.ofDay(today));
  const inStatus = (wanted: ServiceOrder['status']) => active.filter(({ status }) => status === wanted).length;
  // Intakes are counted over all orders that count, closed or not: a vehicle taken in and closed
  // today adds 1 to intakeToday and 0 to open.
  return {
    open: active.length,
    intakeToday: orders.filter((order) => ServiceOrder.counts(order) && isToday(order.intakeAt)).length,
    ready: inStatus('ready'),
    waitingParts: inStatus('waitingParts'),
    waitingApproval: inStatus('waitingCustomerApproval'),
    dueToday: active.filter(({ estimatedDeliveryAt }) => isToday(estimatedDeliveryAt)).length,
  };
}

/** What is still to be paid for the vehicles that are here. */
export function remainingTotal(orders: readonly ServiceOrder[]): number | undefined {
  const active = orders.filter((order) => !ServiceOrder.isClosed(order));
  return sumOf(active.map(ServiceOrder.remainingAmount));
}
