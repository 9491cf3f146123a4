/*
 * How far something is paid; `readEnum` takes both 'partially_paid' and 'partiallyPaid' for
 * `partiallyPaid`.
 */
import { enumTable } from '~/core/utils/enums';

export const PaymentStatus = enumTable({
  unpaid: 'Ödenmedi',
  partiallyPaid: 'Kısmi Ödendi',
  paid: 'Ödendi',
  openAccount: 'Açık Hesap',
});
export type PaymentStatus = keyof typeof PaymentStatus;
