/*
 * Provides the notification repository, whose domain interface is bound here to the API class that
 * implements it.
 */
import { provider } from '~/core/container';
import { ApiNotificationRepository } from '~/data/api/ApiNotificationRepository';
import type { NotificationRepository } from '~/domain/repositories/NotificationRepository';

export const notificationRepositoryProvider = provider((): NotificationRepository => new ApiNotificationRepository(), {
  name: 'notificationRepository',
});
