import { type Container, type FutureProvider, family, futureProvider } from '~/core/container';
import { derivedProvider } from '~/core/container/derivedProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { listedRecord, recordData, workshopData } from './serverData';
import { withRecord } from './withRecord';

const allOrdersProvider: FutureProvider<ServiceOrder[]> = workshopData(
  'orders',
  serviceOrderRepositoryProvider,
  (orders, _, begin) => orders.getOrders(undefined, begin),
  [],
);

/** Of one vehicle, picked from all of the workshop's, or those. */
export const ordersProvider: (vehicleId?: string) => FutureProvider<ServiceOrder[]> = family((wanted) => {
  if (wanted === undefined) return allOrdersProvider;
  const ofVehicle = (orders: readonly ServiceOrder[]) => orders.filter(({ vehicleId }) => vehicleId === wanted);
  return derivedProvider(allOrdersProvider, ofVehicle, { name: 'vehicleOrders' });
});

/** None when the workshop has no such order. */
export const orderProvider = listedRecord(
  'order',
  serviceOrderRepositoryProvider,
  (orders, id) => orders.findOrder(id),
  () => [allOrdersProvider],
);

/** The order that has been asked for itself: what lists hold of it lacks the loyalty programme's line. */
export const wholeOrderProvider = family((id: string) =>
  futureProvider((ref) => ref.watch(orderProvider(id).future), { name: 'wholeOrder' }),
);

/**
 * An order, asked for afresh by each page that records or tells what is still to be paid: what the order's own page
 * shows below it may be hours old.
 */
export const latestOrderProvider = recordData('latestOrder', serviceOrderRepositoryProvider, (orders, id) =>
  orders.findOrder(id),
);

/**
 * What a write has answered is how the order stands, wherever it is shown. It says nothing of the loyalty programme,
 * whose line would be gone from the order's page until that has loaded anew.
 */
export function answerOrder(container: Container, order: ServiceOrder): ServiceOrder {
  const source = orderProvider(order.id);
  container.answer(source, { ...order, loyalty: order.loyalty ?? container.known(source)?.loyalty });
  container.answer(latestOrderProvider(order.id), order);
  container.amend(ordersProvider(), withRecord(order));
  return order;
}
