import { provider } from '~/core/container';
import { newestFirst } from '~/core/utils/newestFirst';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ordersProvider } from '~/features/providers/orders';

/** Of each vehicle's orders the one that came in last, by vehicle id, as far as they are there. */
export const latestOrdersProvider = provider(
  (ref): ReadonlyMap<string, ServiceOrder> => {
    const orders = ref.watch(ordersProvider(), ({ value }) => value) ?? [];
    return new Map(
      newestFirst(orders, ({ intakeAt }) => intakeAt)
        .reverse()
        .map((order) => [order.vehicleId, order]),
    );
  },
  { name: 'latestOrders', autoDispose: true },
);
