/*
 * Provides the in-app notification repository; the annotated return type narrows the API class to
 * what the domain interface declares.
 */
import { provider } from '~/core/container';
import { ApiInAppNotificationRepository } from '~/data/api/ApiInAppNotificationRepository';
import type { InAppNotificationRepository } from '~/domain/repositories/InAppNotificationRepository';

export const inAppNotificationRepositoryProvider = provider(
  (): InAppNotificationRepository => new ApiInAppNotificationRepository(),
  { name: 'inAppNotificationRepository' },
);
