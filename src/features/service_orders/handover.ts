import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';
import { withCountry } from '~/core/utils/phoneNumbers';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';

/** Who fetches a vehicle and when, and what is noted about it. */
export type Handover = Required<
  Pick<ServiceOrder, 'deliveredToName' | 'deliveredToPhone' | 'actualDeliveryAt' | 'deliveryNote'>
>;

const dayOf = (moment: Moment | undefined) => moment && IstanbulTime.ymd(moment);

/** Why the order does not have what was typed, although nothing has failed; none when it has. */
export function missingHandover(order: ServiceOrder, typed: Handover): string | undefined {
  if (order.status !== 'delivered') return 'Sunucu teslimi kaydetmedi.';
  const isKept =
    order.deliveredToName === typed.deliveredToName &&
    (order.deliveryNote ?? '') === typed.deliveryNote &&
    withCountry(order.deliveredToPhone ?? '') === withCountry(typed.deliveredToPhone) &&
    dayOf(order.actualDeliveryAt) === dayOf(typed.actualDeliveryAt);
  // A colleague was faster.
  return isKept ? undefined : 'Araç bu arada başka bilgilerle teslim edilmiş.';
}

/** In characters: a longer reason would fill the screen. */
const LONGEST_REASON = 120;

/** What to say when a delivery did not end well. */
export function deliveryFailure(reason: string): string {
  const cut = reason.length > LONGEST_REASON ? `${reason.slice(0, LONGEST_REASON)}…` : reason.replace(/\.$/, '');
  return `Teslim tamamlanamadı: ${cut}. İş emrini açıp durumu kontrol edin.`;
}
