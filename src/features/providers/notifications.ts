import { type FutureProvider, family } from '~/core/container';
import { notificationRepositoryProvider } from '~/data/providers/notificationRepositoryProvider';
import type { CustomerNotification } from '~/domain/entities/CustomerNotification';
import { workshopData } from './serverData';

/** The messages to the customer of an order. */
export const notificationsProvider: (orderId?: string) => FutureProvider<CustomerNotification[]> = family((orderId) =>
  workshopData(
    'notifications',
    notificationRepositoryProvider,
    (notifications) => notifications.getNotifications(orderId),
    [],
  ),
);
