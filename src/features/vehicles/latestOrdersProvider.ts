import { provider } from '~/core/container';
import { newestFirst } from '~/core/utils/newestFirst';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ordersProvider } from '~/features/providers/orders';

/**
 * Tells which of a vehicle's orders came in last, as far as they are there. Only the vehicles in view are asked about.
 */
export const latestOrdersProvider = provider(
  (ref) => {
    const orders = ref.watch(ordersProvider(), ({ value }) => value) ?? [];
    const ofVehicle = Map.groupBy(orders, ({ vehicleId }) => vehicleId);
    return (vehicleId: string): ServiceOrder | undefined =>
      newestFirst(ofVehicle.get(vehicleId) ?? [], ({ intakeAt }) => intakeAt)[0];
  },
  { name: 'latestOrders', autoDispose: true },
);
