import type { AppContext } from '~/core/router';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { openExternalOrCopy } from '~/core/widgets/openExternalOrCopy';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Customer } from '~/domain/entities/Customer';
import type { PaymentLink } from '~/domain/entities/PaymentLink';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { platform } from '~/platform';
import { orderPaymentLinksProvider } from './orderPaymentLinksProvider';

const isActive = ({ status }: PaymentLink) => status === 'created' || status === 'opened';

/** Writes the customer a message with the link that waits to be paid, for the user to send. */
export const sendPaymentLink = (context: AppContext, order: ServiceOrder): Promise<void> =>
  platform.urlLauncher.reserve(async (reserved) => {
    const { container } = context;
    const links = orderPaymentLinksProvider(order.id);
    const link = (container.read(links).value ?? (await container.read(links.future))).find(isActive);
    if (!link) return showAppSnack(context, 'Önce bir ödeme linki oluşturun.', 'info');
    const { customer, vehicle } = await recordsOf(context, order);
    if (!context.mounted) return;
    const name = customer?.fullName ?? order.ownerName ?? 'Müşterimiz';
    const plate = vehicle?.plateDisplay ?? link.plate ?? '';
    const message = `Merhaba ${name}, ${plate} plakalı aracınızın kalan ödemesi için güvenli ödeme bağlantınız: ${link.url}`;
    const chat = WhatsAppUtils.waUri(message, { phone: customer?.phone ?? order.ownerPhone });
    await openExternalOrCopy(context, chat, message, 'WhatsApp açılamadı; mesaj', reserved);
  });

/** As far as they can be read: after one failure, nobody waits for the next. */
async function recordsOf({ container }: AppContext, { customerId, vehicleId }: ServiceOrder) {
  const found: { customer?: Customer; vehicle?: Vehicle } = {};
  try {
    found.customer = await container.read(customerRepositoryProvider).findCustomer(customerId);
    found.vehicle = await container.read(vehicleRepositoryProvider).findVehicle(vehicleId);
  } catch {
    // The message says what the order and the link know.
  }
  return found;
}
