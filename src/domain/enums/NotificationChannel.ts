/*
 * The ways a notification can go out, with labels; `customerLink` and `phoneCall` count too.
 */
import { enumTable } from '~/core/utils/enums';

export const NotificationChannel = enumTable({
  whatsapp: 'WhatsApp',
  sms: 'SMS',
  phoneCall: 'Telefon',
  customerLink: 'Müşteri Linki',
  email: 'E-posta',
});
export type NotificationChannel = keyof typeof NotificationChannel;
