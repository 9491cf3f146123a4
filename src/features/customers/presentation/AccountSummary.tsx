/*
 * Shows a customer's statement as a card of labelled rows, or nothing when the loaded statement is
 * empty. `AccountSummary` waits for the provider and hands the value to `Summary`, which puts the
 * totals first and the open orders below them. `termsOf` words the right-hand side of each open
 * order.
 */
import wallet from 'icon:account_balance_wallet';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { CustomerStatement } from '~/domain/entities/CustomerStatement';
import type { StatementOpenOrder } from '~/domain/entities/StatementOpenOrder';
import { collectionStatusLabelTr } from '~/domain/enums/stateLabels';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { VirtualList } from '~/ui/VirtualList';
import { customerStatementProvider } from '../customerStatementProvider';

/** What the customer owes. Nothing at all for those whom the server does not tell. */
export const AccountSummary = ({ customerId }: { customerId: string }) => (
  <Loaded compact source={customerStatementProvider(customerId)} placeholder={null} failedTitle="Cari özet yüklenemedi">
    {(statement) => statement && <Summary statement={statement} />}
  </Loaded>
);

/**
 * The balance is red only above zero, so a settled or overpaid account is green. The paid amount
 * has no colour of its own until something has been paid, and the reminders take up no row while
 * there are none.
 */
function Summary({ statement }: { statement: CustomerStatement }) {
  const { ordersCount, totalBilled, totalPaid, totalOutstanding, remindersSent, openOrders } = statement;
  return (
    <SectionCard title="Cari Özet" icon={wallet}>
      <InfoRow numeric label="Toplam işlem" value={`${ordersCount} iş emri`} />
      <InfoRow numeric label="Toplam tutar" value={FormatUtils.tl(totalBilled)} />
      <InfoRow
        numeric
        label="Ödenen"
        value={FormatUtils.tl(totalPaid)}
        valueColor={totalPaid > 0 ? SignalColor.green : undefined}
      />
      <InfoRow
        numeric
        label="Kalan bakiye"
        value={FormatUtils.tl(totalOutstanding)}
        valueColor={totalOutstanding > 0 ? SignalColor.red : SignalColor.green}
      />
      {remindersSent > 0 && <InfoRow numeric label="Hatırlatma" value={`${remindersSent} kez`} />}
      <VirtualList items={openOrders} itemHeight={28}>
        {(order) => <InfoRow numeric label={`Açık: ${FormatUtils.tl(order.remainingAmount)}`} value={termsOf(order)} />}
      </VirtualList>
    </SectionCard>
  );
}

/**
 * Due date and status may each be absent. An absent date is passed on as it is, so no "Vade:" is
 * left standing without a day.
 */
function termsOf({ dueDate, collectionStatus }: StatementOpenOrder): string {
  const due = dueDate && `Vade: ${FormatUtils.date(dueDate)}`;
  const status = collectionStatus && collectionStatusLabelTr(collectionStatus);
  return joined([due, status]);
}
