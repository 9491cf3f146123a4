/*
 * The steps of a hardware order from waiting for approval to delivery, or `canceled`, with Turkish
 * labels.
 */
import { enumTable } from '~/core/utils/enums';

export const HardwareOrderStatus = enumTable({
  pending: 'Onay Bekliyor',
  approved: 'Onaylandı',
  preparing: 'Hazırlanıyor',
  shipped: 'Kargoda',
  delivered: 'Teslim Edildi',
  canceled: 'İptal',
});
export type HardwareOrderStatus = keyof typeof HardwareOrderStatus;
