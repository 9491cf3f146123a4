import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import { CustomerStatement } from '~/domain/entities/CustomerStatement';
import type { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';
import type { CollectionChanges, CollectionsRepository } from '~/domain/repositories/CollectionsRepository';
import { sets } from './acts';
import { ops } from './requests';
import { takes } from './takes';

export class ApiCollectionsRepository implements CollectionsRepository {
  async getDashboard() {
    return CollectionsDashboard.fromJson(one(await ops.get('/collections/dashboard')));
  }

  async updateCollection(orderId: string, { collectionStatus, dueDate, promisedPaymentDate }: CollectionChanges) {
    const changes = {
      collection_status: collectionStatus,
      due_date: dueDate && IstanbulTime.ymd(dueDate),
      promised_payment_date: promisedPaymentDate && IstanbulTime.ymd(promisedPaymentDate),
    };
    await ops.put(path`/service-orders/${orderId}/collection`, changes, sets);
  }

  async sendReminder({ id, reminderCount }: Pick<OverdueOrderSummary, 'id' | 'reminderCount'>) {
    const find = async () => {
      const { overdueOrders } = await this.getDashboard();
      const now = overdueOrders.find((order) => order.id === id)?.reminderCount ?? 0;
      return now > reminderCount && { reminder_count: now };
    };
    const counted = await ops.post(path`/service-orders/${id}/payment-reminder`, undefined, takes(find));
    return PaymentReminderResult.fromJson(one(counted));
  }

  async getStatement(customerId: string) {
    return CustomerStatement.fromJson(one(await ops.get(path`/customers/${customerId}/statement`)));
  }
}
