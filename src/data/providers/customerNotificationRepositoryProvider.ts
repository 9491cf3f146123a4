/*
 * Provides the customer notification repository, made from the API class but exposed only as the
 * interface from the domain layer.
 */
import { provider } from '~/core/container';
import { ApiCustomerNotificationRepository } from '~/data/api/ApiCustomerNotificationRepository';
import type { CustomerNotificationRepository } from '~/domain/repositories/CustomerNotificationRepository';

export const customerNotificationRepositoryProvider = provider(
  (): CustomerNotificationRepository => new ApiCustomerNotificationRepository(),
  { name: 'customerNotificationRepository' },
);
