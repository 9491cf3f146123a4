/*
 * The states of a payment link; one that was `opened` is not yet `paid`.
 */
import { enumTable } from '~/core/utils/enums';

export const PaymentLinkStatus = enumTable({
  created: 'Oluşturuldu',
  opened: 'Açıldı',
  paid: 'Ödendi',
  expired: 'Süresi Doldu',
  canceled: 'İptal',
});
export type PaymentLinkStatus = keyof typeof PaymentLinkStatus;
