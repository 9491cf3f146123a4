/*
 * The states of a notification; having opened WhatsApp is kept apart from `sent`.
 */
import { enumTable } from '~/core/utils/enums';

export const NotificationStatus = enumTable({
  draft: 'Taslak',
  openedWhatsapp: 'WhatsApp Açıldı',
  sent: 'Gönderildi',
  failed: 'Başarısız',
});
export type NotificationStatus = keyof typeof NotificationStatus;
