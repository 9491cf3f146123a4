import type { Moment } from '~/core/utils/moment';
import type { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import type { CustomerStatement } from '~/domain/entities/CustomerStatement';
import type { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import type { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';

export interface CollectionChanges {
  /** Such as "promised". */
  readonly collectionStatus: string;
  /** None leaves the date as it is, like the next. */
  readonly dueDate?: Moment;
  readonly promisedPaymentDate?: Moment;
}

/** What customers owe the workshop. */
export interface CollectionsRepository {
  getDashboard(): Promise<CollectionsDashboard>;
  updateCollection(orderId: string, changes: CollectionChanges): Promise<void>;
  /** Counts one more reminder than the user has seen and suggests its text; sending it is up to the caller. */
  sendReminder(order: Pick<OverdueOrderSummary, 'id' | 'reminderCount'>): Promise<PaymentReminderResult>;
  getStatement(customerId: string): Promise<CustomerStatement>;
}
