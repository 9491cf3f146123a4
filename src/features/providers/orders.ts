import { type FutureProvider, family } from '~/core/container';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { findableRecord } from './findableRecord';
import { workshopData } from './serverData';

/** Of one vehicle, or all of the workshop's. */
export const ordersProvider: (vehicleId?: string) => FutureProvider<ServiceOrder[]> = family((vehicleId) =>
  workshopData('orders', serviceOrderRepositoryProvider, (orders) => orders.getOrders(vehicleId), []),
);

export const orderProvider = findableRecord('order', serviceOrderRepositoryProvider, (orders, id) =>
  orders.findOrder(id),
);
