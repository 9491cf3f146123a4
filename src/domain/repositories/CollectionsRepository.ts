import type { KnownVersions } from '~/core/data/KnownVersions';
import type { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import type { CustomerStatement } from '~/domain/entities/CustomerStatement';
import type { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import type { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';

/** What customers owe the workshop. */
export interface CollectionsRepository {
  getDashboard(): Promise<CollectionsDashboard>;
  /**
   * Changes the two dates or the status. Refused for an order that is no longer overdue: a colleague has seen to it.
   */
  updateCollection(edited: OverdueOrderSummary, known: KnownVersions<OverdueOrderSummary>): Promise<void>;
  /** Counts one more reminder than the user has seen and suggests its text; sending it is up to the caller. */
  sendReminder(order: Pick<OverdueOrderSummary, 'id' | 'reminderCount'>): Promise<PaymentReminderResult>;
  getStatement(customerId: string): Promise<CustomerStatement>;
}
