import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';

/** Of each vehicle's orders the one that came in last, by vehicle id. */
export function latestOrders(orders: readonly ServiceOrder[]): ReadonlyMap<string, ServiceOrder> {
  const latest = new Map<string, ServiceOrder>();
  for (const order of orders) {
    const known = latest.get(order.vehicleId);
    if (!known || IstanbulTime.compare(order.intakeAt, known.intakeAt) > 0) latest.set(order.vehicleId, order);
  }
  return latest;
}
