import type { CustomerNotification } from '~/domain/entities/CustomerNotification';

/** The messages that a workshop sends to the customer of an order. */
export interface NotificationRepository {
  getNotifications(orderId?: string): Promise<CustomerNotification[]>;
  /**
   * Has an e-mail sent by the server; of any other message, notes that the member sends it. It joins those that the
   * user has `known` before.
   */
  addNotification(
    notification: CustomerNotification,
    known?: readonly CustomerNotification[],
  ): Promise<CustomerNotification>;
}
