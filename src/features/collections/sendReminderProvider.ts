import { collectionsRepositoryProvider } from '~/data/providers/collectionsRepositoryProvider';
import { memberWish } from '~/features/providers/memberWish';

/** Each one counts. Only the server's answer has the words for the customer, so that looking would not do. */
export const sendReminderProvider = memberWish(
  'sendReminder',
  collectionsRepositoryProvider,
  (collections, orderId: string, idempotencyKey) => collections.sendReminder(orderId, { idempotencyKey }),
);
