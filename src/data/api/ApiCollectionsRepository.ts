/*
 * Shows what customers owe and changes the terms of overdue orders. An update does not trust the
 * order on the screen: it reads the dashboard afresh, merges the edit with what others did
 * meanwhile, and writes only if something differs. The known versions tell which values the user
 * has seen, and a conflict is reported by throwing a message. Reminders are checked through the
 * same dashboard, whose counter shows whether a lost request took effect.
 */
import type { KnownVersions } from '~/core/data/KnownVersions';
import { isSame } from '~/core/data/merge';
import { writeInto } from '~/core/data/writeOnTop';
import { MessageError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { overtakenText } from '~/domain/changes/overtakenText';
import { withChanges } from '~/domain/changes/withChanges';
import { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import { CustomerStatement } from '~/domain/entities/CustomerStatement';
import { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';
import type { CollectionsRepository } from '~/domain/repositories/CollectionsRepository';
import { edits } from './acts';
import { readRecords } from './readRecords';
import { ops } from './requests';
import { takes } from './takes';

/**
 * Just the fields that can be edited and merged here; fieldNames decides which they are.
 */
type Terms = Pick<OverdueOrderSummary, keyof typeof OverdueOrderSummary.fieldNames>;

const termsToJson = ({ collectionStatus, dueDate, promisedPaymentDate }: Terms) => ({
  collection_status: collectionStatus,
  due_date: dueDate && IstanbulTime.ymd(dueDate),
  promised_payment_date: promisedPaymentDate && IstanbulTime.ymd(promisedPaymentDate),
});

export class ApiCollectionsRepository implements CollectionsRepository {
  async getDashboard() {
    // The promise goes to readRecords unawaited. The whole body counts as one record, and an empty
    // result falls back to {}, which reads as zero figures.
    const reply = ops.getList('/collections/dashboard');
    // Most of it is a list, which may be long.
    const [dashboard = {}] = await readRecords(reply, (json) => json, { recordsOf: (body) => [one(body)] });
    return CollectionsDashboard.fromJson(dashboard);
  }

  async updateCollection(edited: OverdueOrderSummary, known: KnownVersions<OverdueOrderSummary>) {
    // The callback decides on the fresh dashboard: undefined means there is nothing to write, a
    // function does the writing, and a throw stops it.
    await writeInto<CollectionsDashboard, unknown>(
      [OverdueOrderSummary, edited.id],
      () => this.getDashboard(),
      ({ overdueOrders }) => {
        const now = overdueOrders.find(({ id }) => id === edited.id);
        // Its reply was lost, and the debt is settled, or due later.
        if (!now && known.includes(edited)) return undefined;
        if (!now) throw new MessageError('Bu arada değişti: iş emri artık gecikenler arasında değil.');
        const { remainingAmount } = now;
        const isSettled = edited.collectionStatus in OverdueOrderSummary.settled;
        // Settling a debt whose amount has changed needs a second look. If 500 was known and 300
        // remains, 300 is added to the known versions and the message is thrown; settling again
        // then passes, as the user has been told.
        if (isSettled && !known.some((version) => version.remainingAmount === remainingAmount)) {
          known.push({ ...known[0], remainingAmount });
          throw new MessageError(overtakenText([`Kalan «${FormatUtils.tl(remainingAmount)}»`]));
        }
        // The merge starts from the current order, so fields that the user left alone keep a
        // colleague's values.
        const update = termsToJson(withChanges(OverdueOrderSummary.fieldNames, now, known, edited));
        // Compared in wire form: two moments on the same Istanbul day are the same due date and
        // cause no request.
        if (isSame(update, termsToJson(now))) return undefined;
        return () => ops.put(path`/service-orders/${now.id}/collection`, update, edits);
      },
    );
  }

  async sendReminder({ id, reminderCount }: Pick<OverdueOrderSummary, 'id' | 'reminderCount'>) {
    const find = async () => {
      const { overdueOrders } = await this.getDashboard();
      // An order that is no longer listed counts as 0, so it never proves a reminder.
      const now = overdueOrders.find((order) => order.id === id)?.reminderCount ?? 0;
      // With reminderCount 1 and a dashboard that says 2, the reminder went out, and {
      // reminder_count: 2 } stands in for the lost reply. It has the shape of a real one, so the
      // parsing below serves both.
      return now > reminderCount && { reminder_count: now };
    };
    const counted = await ops.post(path`/service-orders/${id}/payment-reminder`, undefined, takes(find));
    return PaymentReminderResult.fromJson(one(counted));
  }

  async getStatement(customerId: string) {
    return CustomerStatement.fromJson(one(await ops.get(path`/customers/${customerId}/statement`)));
  }
}
