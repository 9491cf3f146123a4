/*
 * Defines the inbox source that the notification list watches, refreshes and listens to, loaded
 * with the customer's token.
 */
import { customerNotificationRepositoryProvider } from '~/data/providers/customerNotificationRepositoryProvider';
import { customerData } from '../session/customerData';

export const customerNotificationsProvider = customerData(
  'customerNotifications',
  customerNotificationRepositoryProvider,
  (notifications, token) => notifications.list(token),
);
