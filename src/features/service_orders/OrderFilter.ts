import { enumValues } from '~/core/utils/enums';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

/** Which orders are listed; a status stands for those that have it. */
export type OrderFilter = 'open' | 'dueToday' | 'all' | ServiceOrderStatus;

/** Whether its customer expects the vehicle today. */
const isDueToday = (order: ServiceOrder, today: Temporal.PlainDate): boolean =>
  !ServiceOrder.isClosed(order) && IstanbulTime.isToday(order.estimatedDeliveryAt, today);

const normalized = (name: string) => name.replaceAll('_', '').toLowerCase();

export const OrderFilter = {
  /** As an address gives it: "durum" is a status in any spelling. */
  fromRoute(durum: string | undefined, dueToday: boolean): OrderFilter {
    if (dueToday) return 'dueToday';
    return enumValues(ServiceOrderStatus).find((status) => normalized(status) === normalized(durum ?? '')) ?? 'open';
  },

  apply(filter: OrderFilter, orders: readonly ServiceOrder[], today: Temporal.PlainDate): readonly ServiceOrder[] {
    if (filter === 'all') return orders;
    if (filter === 'open') return orders.filter((order) => !ServiceOrder.isClosed(order));
    if (filter === 'dueToday') return orders.filter((order) => isDueToday(order, today));
    return orders.filter(({ status }) => status === filter);
  },
};
