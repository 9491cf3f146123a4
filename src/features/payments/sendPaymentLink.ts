import type { AppContext } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import type { Customer } from '~/domain/entities/Customer';
import { givenName } from '~/domain/entities/customerName';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { PaymentLinkStatus } from '~/domain/enums/PaymentLinkStatus';
import { customerProvider } from '~/features/providers/customers';
import { vehicleProvider } from '~/features/providers/vehicles';
import { openChat } from '~/ui/openChat';
import { showAppSnack } from '~/ui/showAppSnack';
import { orderPaymentLinksProvider } from './orderPaymentLinksProvider';

const isActive = (status: PaymentLinkStatus) => status === 'created' || status === 'opened';

/**
 * Writes the customer a message with the link that waits to be paid, for the user to send. `shown` is what remains in
 * the user's eyes: with what he has typed, and not saved yet.
 */
export const sendPaymentLink = (context: AppContext, order: ServiceOrder, shown: number): Promise<void> =>
  openChat(context, messageFor(context, order, shown));

async function messageFor(context: AppContext, order: ServiceOrder, shown: number) {
  const link = await openLink(context, order, shown);
  if (!link) {
    showAppSnack(context, 'Önce bir ödeme linki oluşturun.', 'info');
    return undefined;
  }
  const { customer, vehicle } = await recordsOf(context, order);
  if (!context.mounted) return undefined;
  const name = givenName(customer?.fullName ?? order.ownerName) || 'Müşterimiz';
  const plate = vehicle?.plateDisplay ?? link.plate ?? '';
  const payment = link.isForRest ? 'kalan ödemesi' : `${FormatUtils.tl(link.amount)} tutarındaki ödemesi`;
  const text = `Merhaba ${name}, ${plate} plakalı aracınızın ${payment} için güvenli ödeme bağlantınız: ${link.url}`;
  return { text, phone: customer?.phone ?? order.ownerPhone };
}

/** The first that asks for no more than what remains by now. Before there is a price, it may ask for anything. */
async function openLink({ container }: AppContext, order: ServiceOrder, shown: number) {
  const links = orderPaymentLinksProvider(order.id);
  const all = container.read(links).value ?? (await container.read(links.future));
  const now = await container.read(serviceOrderRepositoryProvider).findOrder(order.id);
  if (!now) return undefined;
  const price = ServiceOrder.revenueAmount(now);
  const isAsShown = price === ServiceOrder.revenueAmount(order) && now.paidAmount === order.paidAmount;
  const remaining = isAsShown ? shown : (ServiceOrder.remainingAmount(now) ?? 0);
  // Links are made for whole lira.
  const most = price === 0 ? Infinity : Math.ceil(remaining);
  const link = all.find(({ status, amount }) => isActive(status) && amount <= most);
  return link && { ...link, isForRest: price !== 0 && link.amount >= Math.floor(remaining) };
}

/** As far as they can be read: after one failure, nobody waits for the next. */
async function recordsOf({ container }: AppContext, { customerId, vehicleId }: ServiceOrder) {
  const found: { customer?: Customer; vehicle?: Vehicle } = {};
  try {
    found.customer = await container.read(customerProvider(customerId).future);
    found.vehicle = await container.read(vehicleProvider(vehicleId).future);
  } catch {
    // The message says what the order and the link know.
  }
  return found;
}
