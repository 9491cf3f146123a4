import type { FutureProvider } from '~/core/container';
import { CrashReporter, type ReportData } from '~/core/monitoring/CrashReporter';
import type { AppContext } from '~/core/router';
import { errorType } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import type { Rect } from '~/core/utils/Rect';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { trackingRepositoryProvider } from '~/data/providers/trackingRepositoryProvider';
import type { Customer } from '~/domain/entities/Customer';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { customerProvider } from '~/features/providers/customers';
import { vehicleProvider } from '~/features/providers/vehicles';
import { platform } from '~/platform';
import { openShareSheet } from '~/ui/openShareSheet';
import { showAppSnack } from '~/ui/showAppSnack';
import { trackingReceiver, trackingShareMessage } from '../trackingMessage';

/** For a reply without an address in it. */
export const NO_TRACKING_LINK = 'Takip linki oluşturulamadı. Tekrar deneyin.';

const NO_SHARE_SHEET = 'Paylaşım açılamadı. Linki Takip Linki penceresinden kopyalayıp gönderebilirsiniz.';

interface SendOptions {
  /** Read when absent. */
  vehicle?: Vehicle;
  /** What was tapped: large screens open the share sheet beside it. */
  origin?: Rect;
}

/**
 * Writes the customer a message with the link, for the user to send: in a chat, or by the share sheet where there is no
 * number or no WhatsApp. Says so itself when that fails. Call it within the tap.
 */
export async function sendTrackingLinkToCustomer(
  context: AppContext,
  order: ServiceOrder,
  { vehicle, origin }: SendOptions = {},
): Promise<void> {
  const finding = readIfPossible(context, customerProvider(order.customerId), 'customer_read_failed');
  const writing = messageFor(context, order, finding, vehicle);
  // Known before the link: no window opens for a chat with nobody.
  const phone = finding.then((customer) => trackingReceiver(order, customer).phone);
  const chat = phone.then(async (receiver) => {
    const text = receiver && (await writing);
    return text ? WhatsAppUtils.waUri(text, { phone: receiver }) : undefined;
  });
  let failure: ReportData = {};
  const opened = await platform.urlLauncher.open(chat).catch((error) => {
    failure = { error: errorType(error) };
    return false;
  });
  const text = await writing;
  if (!text) return;
  if (opened) {
    leaveTrace('shared', { via: 'whatsapp' });
    return;
  }
  if (await phone) leaveTrace('whatsapp_unavailable', failure);
  try {
    await openShareSheet(context, { text }, origin);
    leaveTrace('shared', { via: 'share_sheet' });
  } catch (error) {
    leaveTrace('share_failed', { stage: 'share_sheet', error: errorType(error) });
    showAppSnack(context, NO_SHARE_SHEET, 'error');
  }
}

/** None without a link, which it tells. */
async function messageFor(
  context: AppContext,
  order: ServiceOrder,
  finding: Promise<Customer | undefined>,
  vehicle?: Vehicle,
): Promise<string | undefined> {
  const { container } = context;
  const businessName = container.read(currentBusinessProvider)?.name ?? '';
  let url: string;
  try {
    url = (await container.read(trackingRepositoryProvider).createTrackingLink(order.id)).url;
  } catch (error) {
    leaveTrace('share_failed', { stage: 'link', error: errorType(error) });
    showAppSnack(context, `Takip linki oluşturulamadı. ${errorText(error)}`, 'error');
    return undefined;
  }
  if (!url.trim()) {
    leaveTrace('share_failed', { stage: 'empty_url' });
    showAppSnack(context, NO_TRACKING_LINK, 'error');
    return undefined;
  }
  const customer = await finding;
  const shown = vehicle ?? (await readIfPossible(context, vehicleProvider(order.vehicleId), 'vehicle_read_failed'));
  const { name } = trackingReceiver(order, customer);
  return trackingShareMessage(businessName, name, shown?.plateDisplay ?? '', url);
}

/** None when it can't be read: the message does without. */
async function readIfPossible<T>(
  { container }: AppContext,
  source: FutureProvider<T>,
  failure: string,
): Promise<T | undefined> {
  try {
    return await container.read(source.future);
  } catch (error) {
    leaveTrace(failure, { error: errorType(error) });
    return undefined;
  }
}

/** Names what happened, never whom it was about. */
const leaveTrace = (event: string, data: ReportData) =>
  CrashReporter.addBreadcrumb({ message: `tracking.${event}`, category: 'tracking', data });
