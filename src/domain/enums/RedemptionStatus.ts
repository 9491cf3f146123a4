/*
 * The states of a redemption; `completed` carries the label for delivered, "Teslim Edildi".
 */
import { enumTable } from '~/core/utils/enums';

export const RedemptionStatus = enumTable({
  pending: 'Onay Bekliyor',
  approved: 'Onaylandı',
  shipped: 'Gönderildi',
  completed: 'Teslim Edildi',
  canceled: 'İptal',
});
export type RedemptionStatus = keyof typeof RedemptionStatus;
