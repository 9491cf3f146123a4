/*
 * Sorts the phone's orders into the lists that the reports count and show. The lists overlap: one
 * order can be open, unpaid and of this month at once. The derived provider works them out from
 * the orders provider.
 */
import { derivedProvider } from '~/core/container/derivedProvider';
import { bitByBit } from '~/core/utils/bitByBit';
import { DateRange } from '~/core/utils/DateRange';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ordersProvider } from '~/features/providers/orders';

export interface ReportedOrders {
  readonly all: readonly ServiceOrder[];
  readonly open: readonly ServiceOrder[];
  readonly dueToday: readonly ServiceOrder[];
  /** None while nobody can tell what is owed. */
  readonly unpaid?: readonly ServiceOrder[];
  /** All that were taken in this month, and in the one before. */
  readonly month: readonly ServiceOrder[];
  readonly previousMonth: readonly ServiceOrder[];
}

export function takenIn(range: DateRange, orders: readonly ServiceOrder[]): ServiceOrder[] {
  // Built once for the whole range and then applied to each order's intake.
  const isIn = DateRange.test(range);
  return orders.filter(({ intakeAt }) => isIn(intakeAt));
}

/** The orders behind the figures of the reports. */
export async function reportedOrders(all: readonly ServiceOrder[]): Promise<ReportedOrders> {
  // Read once, so that the day and both months agree even if midnight passes while the orders are
  // gone through.
  const today = IstanbulTime.today();
  const thisMonth = today.toPlainYearMonth();
  const isToday = DateRange.test(DateRange.ofDay(today));
  const isInMonth = DateRange.test(DateRange.ofMonth(thisMonth));
  // Subtracting from a year and month crosses the year: January 2025 gives December 2024.
  const isInPreviousMonth = DateRange.test(DateRange.ofMonth(thisMonth.subtract({ months: 1 })));
  const unpaid: ServiceOrder[] = [];
  const month: ServiceOrder[] = [];
  const previousMonth: ServiceOrder[] = [];
  // Has to be awaited, as the three lists are complete only when every order has been visited.
  await bitByBit(all, (order) => {
    if (ServiceOrder.remainingAmount(order)) unpaid.push(order);
    if (isInMonth(order.intakeAt)) month.push(order);
    else if (isInPreviousMonth(order.intakeAt)) previousMonth.push(order);
  });
  const open = all.filter((order) => !ServiceOrder.isClosed(order));
  // A single order without a known price makes unpaid undefined, since a list of the others would
  // pass for all that is owed.
  return {
    all,
    open,
    dueToday: open.filter(({ estimatedDeliveryAt }) => isToday(estimatedDeliveryAt)),
    unpaid: all.every(ServiceOrder.isPriced) ? unpaid : undefined,
    month,
    previousMonth,
  };
}

export const reportedOrdersProvider = derivedProvider(ordersProvider(), reportedOrders, { name: 'reportedOrders' });
