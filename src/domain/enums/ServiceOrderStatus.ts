/*
 * The states of a service order with their Turkish labels. `parseOrderStatus` reads against this
 * table and gives undefined for other keys.
 */
import { enumTable } from '~/core/utils/enums';

export const ServiceOrderStatus = enumTable({
  received: 'Araç Alındı',
  inspection: 'Kontrol Ediliyor',
  waitingCustomerApproval: 'Müşteri Onayı Bekliyor',
  waitingParts: 'Parça Bekleniyor',
  inProgress: 'İşlemde',
  ready: 'Teslime Hazır',
  delivered: 'Teslim Edildi',
  canceled: 'İptal Edildi',
});
export type ServiceOrderStatus = keyof typeof ServiceOrderStatus;
