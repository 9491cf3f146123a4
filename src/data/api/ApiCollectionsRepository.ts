import type { KnownVersions } from '~/core/data/KnownVersions';
import { isSame } from '~/core/data/merge';
import { writeOnTop } from '~/core/network/repeatLost';
import { MessageError } from '~/core/utils/errors';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { withChanges } from '~/domain/changes/withChanges';
import { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import { CustomerStatement } from '~/domain/entities/CustomerStatement';
import type { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';
import type { CollectionsRepository } from '~/domain/repositories/CollectionsRepository';
import { edits } from './acts';
import { checkEmpty } from './checkEmpty';
import { readRecords } from './readRecords';
import { ops } from './requests';
import { takes } from './takes';

export class ApiCollectionsRepository implements CollectionsRepository {
  async getDashboard() {
    const reply = ops.getList('/collections/dashboard');
    // Most of it is a list, which may be long.
    const [dashboard = {}] = await readRecords(reply, (json) => json, { recordsOf: (body) => [one(body)] });
    return CollectionsDashboard.fromJson(dashboard);
  }

  async updateCollection(edited: OverdueOrderSummary, known: KnownVersions<OverdueOrderSummary>) {
    await writeOnTop(
      () => this.getDashboard(),
      async ({ overdueOrders }) => {
        const now = overdueOrders.find(({ id }) => id === edited.id);
        // Its reply was lost, and the debt is settled, or due later.
        if (!now && known.includes(edited)) return;
        if (!now) throw new MessageError('Bu arada değişti: iş emri artık gecikenler arasında değil.');
        const { id, collectionStatus, dueDate, promisedPaymentDate } = withChanges(now, known, edited);
        const update = {
          collection_status: collectionStatus,
          due_date: dueDate && IstanbulTime.ymd(dueDate),
          promised_payment_date: promisedPaymentDate && IstanbulTime.ymd(promisedPaymentDate),
        };
        const reply = await ops.put(path`/service-orders/${id}/collection`, update, edits);
        await checkEmpty(reply, async () => !(await this.getDashboard()).overdueOrders.some((row) => isSame(row, now)));
      },
    );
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
