import { AppClock } from '~/core/utils/AppClock';
import { notificationRepositoryProvider } from '~/data/providers/notificationRepositoryProvider';
import type { CustomerNotification } from '~/domain/entities/CustomerNotification';
import { memberWish } from '~/features/providers/memberWish';

/** Has the server send an e-mail, or note what goes by WhatsApp. */
export const sendNotificationProvider = memberWish(
  'sendNotification',
  notificationRepositoryProvider,
  (notifications, message: Omit<CustomerNotification, 'createdAt'>, idempotencyKey) =>
    notifications.addNotification({ ...message, createdAt: AppClock.now() }, { idempotencyKey }),
);
