import type { AppContext } from '~/core/router';
import type { Customer } from '~/domain/entities/Customer';
import type { PaymentLink } from '~/domain/entities/PaymentLink';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { customerProvider } from '~/features/providers/customers';
import { vehicleProvider } from '~/features/providers/vehicles';
import { openChat } from '~/ui/openChat';
import { showAppSnack } from '~/ui/showAppSnack';
import { orderPaymentLinksProvider } from './orderPaymentLinksProvider';

const isActive = ({ status }: PaymentLink) => status === 'created' || status === 'opened';

/** Writes the customer a message with the link that waits to be paid, for the user to send. */
export const sendPaymentLink = (context: AppContext, order: ServiceOrder): Promise<void> =>
  openChat(context, messageFor(context, order));

async function messageFor(context: AppContext, order: ServiceOrder) {
  const { container } = context;
  const links = orderPaymentLinksProvider(order.id);
  const link = (container.read(links).value ?? (await container.read(links.future))).find(isActive);
  if (!link) {
    showAppSnack(context, 'Önce bir ödeme linki oluşturun.', 'info');
    return undefined;
  }
  const { customer, vehicle } = await recordsOf(context, order);
  if (!context.mounted) return undefined;
  const name = customer?.fullName ?? order.ownerName ?? 'Müşterimiz';
  const plate = vehicle?.plateDisplay ?? link.plate ?? '';
  const text = `Merhaba ${name}, ${plate} plakalı aracınızın kalan ödemesi için güvenli ödeme bağlantınız: ${link.url}`;
  return { text, phone: customer?.phone ?? order.ownerPhone };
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
