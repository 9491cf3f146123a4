import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { areApart } from '~/features/order_ops/workNames';

/** What is known of an order when its vehicle is taken in; the rest begins as it does for every order. */
type NewOrder = Pick<
  ServiceOrder,
  | 'businessId'
  | 'vehicleId'
  | 'customerId'
  | 'broughtByName'
  | 'broughtByPhone'
  | 'ownerName'
  | 'ownerPhone'
  | 'intakeAt'
  | 'estimatedDeliveryAt'
  | 'problemDescription'
  | 'customerComplaint'
  | 'plannedWork'
  | 'partsToChange'
  | 'laborAmount'
  | 'partsAmount'
>;

const BLANK = ServiceOrder.fromJson({});

/** For the form of a new order. What is corrected after a lost reply changes the one that was made. */
export function newOrder(container: Container): CreateOnce<NewOrder, ServiceOrder> {
  const orders = container.read(serviceOrderRepositoryProvider);
  return new CreateOnce({
    create: (order, idempotencyKey) => orders.createOrder({ ...BLANK, ...order }, { idempotencyKey }),
    update: async (made, order, known) => {
      const stored = await orders.findOrder(made.id);
      // That visit is over, and this is the next one.
      if (!stored || ServiceOrder.isClosed(stored)) return undefined;
      if (made.vehicleId === order.vehicleId) return orders.updateOrder({ ...made, ...order }, known);
      // No order can go over to another vehicle.
      await orders.updateOrder({ ...made, status: 'canceled' }, [made]);
      return undefined;
    },
    isOther: (sent, { vehicleId, intakeAt, customerComplaint = '' }) => {
      const isSameVisit = sent.vehicleId === vehicleId && IstanbulTime.isToday(sent.intakeAt, intakeAt);
      return !isSameVisit && areApart(sent.customerComplaint ?? '', customerComplaint);
    },
  });
}
