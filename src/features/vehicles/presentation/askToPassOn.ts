import type { Container } from '~/core/container';
import type { AppContext } from '~/core/router';
import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { trackingRepositoryProvider } from '~/data/providers/trackingRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { answerOrder, ordersProvider } from '~/features/providers/orders';
import { askToConfirm } from '~/ui/askToConfirm';

const isLeft = (order: ServiceOrder, customerId: string | undefined) =>
  !ServiceOrder.isClosed(order) && order.customerId !== customerId;

/**
 * A vehicle gets another customer, who has no id until he is created: asks whether its open orders go along, unless
 * they are nobody's so far. Gives what to do about them once the vehicle is saved, which says whether any have stayed.
 */
export async function askToPassOn(context: AppContext, vehicleId: string, customerId: string | undefined) {
  const { container } = context;
  const orders = await container.read(ordersProvider(vehicleId).future);
  const left = orders.filter((order) => isLeft(order, customerId));
  if (left.length === 0) return async () => false;
  const ofFormer = left.find((order) => order.customerId !== '');
  // Nobody else may close the link that the former customer has.
  const mayPassOn = RolePermissions.seesAmounts(container.read(currentUserProvider)?.access);
  const goesAlong = !ofFormer || (mayPassOn && (await ask(context, ofFormer)));
  return async (owner: string) => {
    if (goesAlong) await passOn(container, left, owner);
    return !goesAlong;
  };
}

function ask(context: AppContext, { ownerName }: ServiceOrder): Promise<boolean> {
  const order = ownerName ? `${ownerName} adına açık iş emri` : 'açık iş emri';
  return askToConfirm(context, {
    title: 'İş emri de geçsin mi?',
    message: `Bu aracın ${order} var. Yeni müşteriye geçerse bildirimler ona gider; eski takip linki kapanır, yenisini siz gönderirsiniz.`,
    label: 'Geçsin',
    cancelLabel: 'Kalsın',
    dataKey: 'vehicle-order-passes',
    cancelKey: 'vehicle-order-stays',
  });
}

async function passOn(container: Container, left: readonly ServiceOrder[], customerId: string): Promise<void> {
  const orders = container.read(serviceOrderRepositoryProvider);
  try {
    const customer = await container.read(customerRepositoryProvider).findCustomer(customerId);
    const owner = { customerId, ownerName: customer?.fullName, ownerPhone: customer?.phone };
    for (const { id } of left) {
      const order = await orders.findOrder(id);
      // A colleague has delivered it meanwhile, or was faster.
      if (!order || !isLeft(order, customerId)) continue;
      const isBroughtByOwner = order.broughtByName === order.ownerName;
      const bringer = isBroughtByOwner && { broughtByName: owner.ownerName, broughtByPhone: owner.ownerPhone };
      // First, as whoever tries again finds only orders that are still left.
      if (order.customerId) await container.read(trackingRepositoryProvider).revokeTrackingLink(id);
      answerOrder(container, await orders.updateOrder({ ...order, ...owner, ...bringer }, [order]));
    }
  } catch (cause) {
    throw new MessageError(`İş emri yeni müşteriye geçirilemedi. ${errorText(cause)}`, { cause });
  }
}
