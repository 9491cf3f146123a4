/*
 * The states of a referral, labelled by what comes next: `signedUp` shows "Ödeme bekleniyor".
 */
import { enumTable } from '~/core/utils/enums';

export const ReferralStatus = enumTable({
  signedUp: 'Ödeme bekleniyor',
  firstPaymentCompleted: 'Ödül sırada',
  rewarded: 'Ödüllendirildi',
  canceled: 'İptal / geri alındı',
});
export type ReferralStatus = keyof typeof ReferralStatus;
