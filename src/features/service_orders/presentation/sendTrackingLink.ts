import { CrashReporter, type ReportData } from '~/core/monitoring/CrashReporter';
import type { AppContext } from '~/core/router';
import { errorType } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import type { Rect } from '~/core/utils/Rect';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { trackingRepositoryProvider } from '~/data/providers/trackingRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import type { ReservedLink } from '~/platform/urlLauncher';
import { trackingShareMessage, trackingSharePhoneUsable } from '../trackingMessage';

/** For a reply without an address in it. */
export const NO_TRACKING_LINK = 'Takip linki oluşturulamadı. Tekrar deneyin.';

const NO_SHARE_SHEET = 'Paylaşım açılamadı. Linki Takip Linki penceresinden kopyalayıp gönderebilirsiniz.';

interface SendOptions {
  /** Read when absent. */
  vehicle?: Vehicle;
  /** What was tapped: large screens open the share sheet beside it. */
  origin?: Rect;
}

/** Writes the customer a message with the link, for the user to send. Says so itself when that fails. */
export const sendTrackingLinkToCustomer = (
  context: AppContext,
  order: ServiceOrder,
  options: SendOptions = {},
): Promise<void> => platform.urlLauncher.reserve((chat) => send(context, chat, order, options));

async function send(
  context: AppContext,
  chat: ReservedLink,
  order: ServiceOrder,
  { vehicle, origin }: SendOptions,
): Promise<void> {
  const { container } = context;
  const businessName = container.read(currentBusinessProvider)?.name ?? '';
  const customers = container.read(customerRepositoryProvider);
  const vehicles = container.read(vehicleRepositoryProvider);
  let url: string;
  try {
    url = (await container.read(trackingRepositoryProvider).createTrackingLink(order.id)).url;
  } catch (error) {
    leaveTrace('share_failed', { stage: 'link', error: errorType(error) });
    showAppSnack(context, `Takip linki oluşturulamadı. ${errorText(error)}`, 'error');
    return;
  }
  if (!url.trim()) {
    leaveTrace('share_failed', { stage: 'empty_url' });
    showAppSnack(context, NO_TRACKING_LINK, 'error');
    return;
  }
  const customer = await readIfPossible(() => customers.findCustomer(order.customerId), 'customer_read_failed');
  const shown = vehicle ?? (await readIfPossible(() => vehicles.findVehicle(order.vehicleId), 'vehicle_read_failed'));

  const { ownerName = '', ownerPhone = '' } = order;
  const phone = customer && trackingSharePhoneUsable(customer.phone) ? customer.phone : ownerPhone;
  const name = customer ? customer.fullName : ownerName;
  await openTrackingShare(
    context,
    chat,
    phone,
    trackingShareMessage(businessName, name, shown?.plateDisplay ?? '', url),
    origin,
  );
}

/** Opens a chat with the customer, or the share sheet where there is no number or no WhatsApp. */
async function openTrackingShare(
  context: AppContext,
  chat: ReservedLink,
  phone: string,
  message: string,
  origin?: Rect,
): Promise<void> {
  if (trackingSharePhoneUsable(phone)) {
    let failure: ReportData = {};
    try {
      if (await chat.open(WhatsAppUtils.waUri(message, { phone }))) {
        leaveTrace('shared', { via: 'whatsapp' });
        return;
      }
    } catch (error) {
      failure = { error: errorType(error) };
    }
    leaveTrace('whatsapp_unavailable', failure);
  }
  try {
    await platform.shareSheet.share({ text: message }, origin);
    leaveTrace('shared', { via: 'share_sheet' });
  } catch (error) {
    leaveTrace('share_failed', { stage: 'share_sheet', error: errorType(error) });
    showAppSnack(context, NO_SHARE_SHEET, 'error');
  }
}

/** None when it can't be read: the message does without. */
async function readIfPossible<T>(read: () => Promise<T | undefined>, failure: string): Promise<T | undefined> {
  try {
    return await read();
  } catch (error) {
    leaveTrace(failure, { error: errorType(error) });
    return undefined;
  }
}

/** Names what happened, never whom it was about. */
const leaveTrace = (event: string, data: ReportData) =>
  CrashReporter.addBreadcrumb({ message: `tracking.${event}`, category: 'tracking', data });
