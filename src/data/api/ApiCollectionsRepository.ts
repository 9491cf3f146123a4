import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import { CustomerStatement } from '~/domain/entities/CustomerStatement';
import { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';
import type { CollectionChanges, CollectionsRepository } from '~/domain/repositories/CollectionsRepository';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import { creates, sets, unlooked } from './acts';
import { ops } from './requests';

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

  async sendReminder(orderId: string, { idempotencyKey }: CreateOptions = {}) {
    const address = path`/service-orders/${orderId}/payment-reminder`;
    return PaymentReminderResult.fromJson(
      one(await ops.post(address, undefined, { ...creates(idempotencyKey), ...unlooked })),
    );
  }

  async getStatement(customerId: string) {
    return CustomerStatement.fromJson(one(await ops.get(path`/customers/${customerId}/statement`)));
  }
}
