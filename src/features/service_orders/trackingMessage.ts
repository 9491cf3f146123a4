import { digitsOf } from '~/core/utils/digitsOf';
import type { Customer } from '~/domain/entities/Customer';
import { givenName } from '~/domain/entities/customerName';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { AppConstants } from '~/features/notifications/AppConstants';

/** Whether a chat can be opened with the number; one that is partly hidden is too short. */
export const trackingSharePhoneUsable = (phone: string): boolean => digitsOf(phone).length >= 10;

/** Whom the link is for: the order says so itself where its customer does not. No phone when neither number will do. */
export const trackingReceiver = ({ ownerName = '', ownerPhone = '' }: ServiceOrder, customer?: Customer) => ({
  name: givenName(customer ? customer.fullName : ownerName),
  phone: [customer?.phone ?? '', ownerPhone].find(trackingSharePhoneUsable) ?? '',
});

/** What the customer gets along with the link. Each text may be empty, but for the address. */
export function trackingShareMessage(businessName: string, customerName: string, plate: string, url: string): string {
  const from = businessName.trim() && `${businessName.trim()}: `;
  const greeting = `Merhaba ${customerName.trim()}`.trim();
  const vehicle = plate.trim() ? `${plate.trim()} plakalı aracınızın` : 'aracınızın';
  return `${from}${greeting}, ${vehicle} durumunu bu bağlantıdan takip edebilirsiniz: ${url}${AppConstants.messageFooter}`;
}
