import { type Container, family, futureProvider } from '~/core/container';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';
import { OrderWork } from './OrderWork';

/** Asked for afresh by each page; from then on it changes by what is done there. */
export const orderWorkProvider = family((orderId: string) =>
  futureProvider(
    async ({ container }) => {
      const ops = container.read(orderOpsRepositoryProvider);
      const reading = container.read(serviceOrderRepositoryProvider).getOrder(orderId);
      const [order, items, catalog, recentNames, vehicle] = await Promise.all([
        reading,
        // Not before the order, whose amount may hold what a colleague has just added.
        reading.then(() => ops.getWorkItems(orderId)),
        ops.getWorkCatalog(),
        ops.getRecentWorkItemNames(),
        reading.then((order) => vehicleOf(container, order)),
      ]);
      const fitting = catalog.filter((entry) => WorkCatalogEntry.fitsVehicleKind(entry, vehicle?.vehicleKind));
      return new OrderWork(container, orderId, {
        items,
        recentNames,
        catalog: fitting,
        laborAmount: order?.laborAmount,
      });
    },
    { name: 'orderWork' },
  ),
);

/** As far as it can be learned: without one, the catalogue shows work for every kind. */
async function vehicleOf(container: Container, order: ServiceOrder | undefined) {
  return order && (await container.read(vehicleRepositoryProvider).getVehicle(order.vehicleId));
}
