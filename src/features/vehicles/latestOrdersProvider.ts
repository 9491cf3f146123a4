import { derivedProvider } from '~/core/container/derivedProvider';
import { bitByBit } from '~/core/utils/bitByBit';
import { newestFirst } from '~/core/utils/newestFirst';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ordersProvider } from '~/features/providers/orders';

/** Tells which of a vehicle's orders came in last. Only the vehicles in view are asked about. */
export const latestOrdersProvider = derivedProvider(
  ordersProvider(),
  async (orders) => {
    const ofVehicle = new Map<string, ServiceOrder[]>();
    await bitByBit(orders, (order) => {
      const known = ofVehicle.get(order.vehicleId);
      if (known) known.push(order);
      else ofVehicle.set(order.vehicleId, [order]);
    });
    return (vehicleId: string): ServiceOrder | undefined =>
      newestFirst(ofVehicle.get(vehicleId) ?? [], ({ intakeAt }) => intakeAt)[0];
  },
  { name: 'latestOrders', autoDispose: true },
);
