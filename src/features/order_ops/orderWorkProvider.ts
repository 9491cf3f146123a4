import { type Container, family, futureProvider } from '~/core/container';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';
import { OrderWork } from './OrderWork';

/** Asked for afresh by each page; from then on it changes by what is done there. */
export const orderWorkProvider = family((orderId: string) =>
  futureProvider(
    async ({ container }) => {
      const ops = container.read(orderOpsRepositoryProvider);
      const [items, catalog, recentNames, { order, vehicle }] = await Promise.all([
        ops.getWorkItems(orderId),
        ops.getWorkCatalog(),
        ops.getRecentWorkItemNames(),
        subjectOf(container, orderId),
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

/** As far as they can be learned: without a vehicle, the catalogue shows work for every kind. */
async function subjectOf(container: Container, orderId: string) {
  const order = await container.read(serviceOrderRepositoryProvider).getOrder(orderId);
  const vehicle = order && (await container.read(vehicleRepositoryProvider).getVehicle(order.vehicleId));
  return { order, vehicle };
}
