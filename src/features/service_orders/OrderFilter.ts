import { AppClock } from '~/core/utils/AppClock';
import { enumValues } from '~/core/utils/enums';
import type { Moment } from '~/core/utils/moment';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

/** Which orders are listed; a status stands for those that have it. */
export type OrderFilter = 'open' | 'dueToday' | 'all' | ServiceOrderStatus;

/** By the phone's own calendar. */
const dayOf = (t: Moment): Temporal.PlainDate =>
  t instanceof Temporal.PlainDate ? t : t.toZonedDateTimeISO(Temporal.Now.timeZoneId()).toPlainDate();

/** Whether its customer expects the vehicle today. */
export function isDueToday(order: ServiceOrder, today = dayOf(AppClock.now())): boolean {
  const { estimatedDeliveryAt } = order;
  return estimatedDeliveryAt !== undefined && !ServiceOrder.isClosed(order) && dayOf(estimatedDeliveryAt).equals(today);
}

const normalized = (name: string) => name.replaceAll('_', '').toLowerCase();

export const OrderFilter = {
  /** As an address gives it: "durum" is a status in any spelling. */
  fromRoute(durum: string | undefined, dueToday: boolean): OrderFilter {
    if (dueToday) return 'dueToday';
    return enumValues(ServiceOrderStatus).find((status) => normalized(status) === normalized(durum ?? '')) ?? 'open';
  },

  apply(filter: OrderFilter, orders: readonly ServiceOrder[]): readonly ServiceOrder[] {
    if (filter === 'all') return orders;
    if (filter === 'open') return orders.filter((order) => !ServiceOrder.isClosed(order));
    if (filter !== 'dueToday') return orders.filter(({ status }) => status === filter);
    const today = dayOf(AppClock.now());
    return orders.filter((order) => isDueToday(order, today));
  },
};
