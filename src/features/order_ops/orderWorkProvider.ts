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
      const [items, catalog, recentNames, kind] = await Promise.all([
        ops.getWorkItems(orderId),
        ops.getWorkCatalog(),
        ops.getRecentWorkItemNames(),
        vehicleKindOf(container, orderId),
      ]);
      const fitting = catalog.filter((entry) => WorkCatalogEntry.fitsVehicleKind(entry, kind));
      return new OrderWork(container, orderId, { items, recentNames, catalog: fitting });
    },
    { name: 'orderWork' },
  ),
);

/** None when it can't be learned: the catalogue then shows work for every kind. */
async function vehicleKindOf(container: Container, orderId: string): Promise<string | undefined> {
  const order = await container.read(serviceOrderRepositoryProvider).getOrder(orderId);
  const vehicle = order && (await container.read(vehicleRepositoryProvider).getVehicle(order.vehicleId));
  return vehicle?.vehicleKind;
}
