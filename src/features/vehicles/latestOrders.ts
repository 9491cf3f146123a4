import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';

const isLater = (a: ServiceOrder, b: ServiceOrder) =>
  Temporal.Instant.compare(IstanbulTime.instant(a.intakeAt), IstanbulTime.instant(b.intakeAt)) > 0;

/** Of each vehicle's orders the one that came in last, by vehicle id. */
export function latestOrders(orders: readonly ServiceOrder[]): ReadonlyMap<string, ServiceOrder> {
  const latest = new Map<string, ServiceOrder>();
  for (const order of orders) {
    const known = latest.get(order.vehicleId);
    if (!known || isLater(order, known)) latest.set(order.vehicleId, order);
  }
  return latest;
}
