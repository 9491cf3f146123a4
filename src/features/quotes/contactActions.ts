/*
 * Carries out the two things that can follow from a customer's contact: a phone call and a vehicle
 * intake. Both get the app context passed in, so they work outside of components.
 */
import type { AppContext } from '~/core/router';
import { dialled } from '~/core/utils/phoneNumbers';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import type { QuoteContact } from '~/domain/entities/quote_center/QuoteContact';
import { platform } from '~/platform';
import { showAppSnack } from '~/ui/showAppSnack';

/** Opens the dialer. */
export async function callCustomer(context: AppContext, phone: string): Promise<void> {
  // A rejected promise counts as "not opened", so both failures lead to the same message. The page
  // may be gone by the time this settles, hence the check of `mounted`.
  const opened = await platform.urlLauncher.open(`tel:${dialled(phone)}`).catch(() => false);
  if (!opened && context.mounted) showAppSnack(context, `Arama başlatılamadı: ${phone}`, 'error');
}

/** Takes the customer's vehicle in, for the appointment to which the offer led. */
export function openIntake({ router }: AppContext, contact: QuoteContact): void {
  const { customerName = '', phone = '', plateDisplay, appointmentRequestId } = contact;
  // Absent or empty values are left out of the address altogether.
  const query = new URLSearchParams();
  if (plateDisplay) query.set('plate', plateDisplay);
  if (appointmentRequestId) query.set('appointmentRequestId', appointmentRequestId);
  // The intake screen gets the request itself along with its id, built from what the contact
  // holds. Without an id there is none to hand over, and only the plate may go along.
  const appointment: AppointmentRequestItem | undefined = appointmentRequestId
    ? {
        id: appointmentRequestId,
        customerName,
        customerPhone: phone,
        plateDisplay,
        status: 'new',
        requestType: 'appointment',
        source: 'quote_center',
        amountsVisible: false,
      }
    : undefined;
  void router.push(`/intake?${query}`, { extra: appointment });
}
