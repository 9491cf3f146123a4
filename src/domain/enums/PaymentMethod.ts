/*
 * The ways to pay, with Turkish labels; `mixed` is a value of its own.
 */
import { enumTable } from '~/core/utils/enums';

export const PaymentMethod = enumTable({
  cash: 'Nakit',
  card: 'Kart',
  bankTransfer: 'Havale/EFT',
  mixed: 'Karışık',
  other: 'Diğer',
});
export type PaymentMethod = keyof typeof PaymentMethod;
