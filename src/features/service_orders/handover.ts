import type { ServiceOrder } from '~/domain/entities/ServiceOrder';

/** Who fetches a vehicle, and what is noted about it. */
export type Handover = Required<Pick<ServiceOrder, 'deliveredToName' | 'deliveredToPhone' | 'deliveryNote'>>;

const digitsOf = (phone = '') => phone.replace(/\D/g, '').slice(-10);

/** Whether the order keeps what was typed. It does not when a colleague has delivered the vehicle first. */
export const keepsHandover = (order: ServiceOrder, typed: Handover): boolean =>
  order.status === 'delivered' &&
  order.deliveredToName === typed.deliveredToName &&
  (order.deliveryNote ?? '') === typed.deliveryNote &&
  digitsOf(order.deliveredToPhone) === digitsOf(typed.deliveredToPhone);

/** In characters: a longer reason would fill the screen. */
const LONGEST_REASON = 120;

/** What to say when a delivery did not end well. */
export function deliveryFailure(reason: string): string {
  const cut = reason.length > LONGEST_REASON ? `${reason.slice(0, LONGEST_REASON)}…` : reason.replace(/\.$/, '');
  return `Teslim tamamlanamadı: ${cut}. İş emrini açıp durumu kontrol edin.`;
}
