import { DateRange } from '~/core/utils/DateRange';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';

export interface ReportedOrders {
  readonly open: readonly ServiceOrder[];
  readonly dueToday: readonly ServiceOrder[];
  /** None while nobody can tell what is owed. */
  readonly unpaid?: readonly ServiceOrder[];
  /** All that were taken in this month, and in the one before. */
  readonly month: readonly ServiceOrder[];
  readonly previousMonth: readonly ServiceOrder[];
}

export function takenIn(range: DateRange, orders: readonly ServiceOrder[]): ServiceOrder[] {
  const isIn = DateRange.test(range);
  return orders.filter(({ intakeAt }) => isIn(intakeAt));
}

/** The orders behind the figures of the reports. */
export function reportedOrders(orders: readonly ServiceOrder[]): ReportedOrders {
  const today = IstanbulTime.today();
  const month = today.toPlainYearMonth();
  const isToday = DateRange.test(DateRange.ofDay(today));
  const open = orders.filter((order) => !ServiceOrder.isClosed(order));
  return {
    open,
    dueToday: open.filter(({ estimatedDeliveryAt }) => isToday(estimatedDeliveryAt)),
    unpaid: orders.every(ServiceOrder.isPriced)
      ? orders.filter((order) => ServiceOrder.remainingAmount(order) > 0)
      : undefined,
    month: takenIn(DateRange.ofMonth(month), orders),
    previousMonth: takenIn(DateRange.ofMonth(month.subtract({ months: 1 })), orders),
  };
}
