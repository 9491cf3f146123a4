import type { CustomerInbox } from '~/domain/entities/customer_inbox/CustomerNotification';

/** What vehicle owners are told, and on which phones. Each call is sent in the name of the token's owner. */
export interface CustomerNotificationRepository {
  list(token: string): Promise<CustomerInbox>;
  /** How many are unread after it. */
  markAllRead(token: string): Promise<number>;
  registerDevice(token: string, pushToken: string): Promise<void>;
  unregisterDevice(token: string, pushToken: string): Promise<void>;
}
