/*
 * The kinds of notification template with their Turkish labels, which follow a vehicle from its
 * arrival to its delivery, with `paymentReminder` among them.
 */
import { enumTable } from '~/core/utils/enums';

export const NotificationTemplateType = enumTable({
  vehicleReceived: 'Araç Alındı',
  inspectionCompleted: 'Ön Kontrol Tamamlandı',
  extraCostApproval: 'Ek Masraf Onayı',
  waitingParts: 'Parça Bekleniyor',
  workStarted: 'İşleme Başlandı',
  workCompleted: 'İşlem Tamamlandı',
  vehicleReady: 'Araç Hazır',
  paymentReminder: 'Ödeme Hatırlatma',
  delivered: 'Teslim Edildi',
});
export type NotificationTemplateType = keyof typeof NotificationTemplateType;
