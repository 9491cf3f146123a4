/*
 * Sums up what an order costs, what has been paid and what is still open. The single amounts come
 * straight from the order, while total and remainder are worked out by ServiceOrder, so this card
 * holds no arithmetic of its own.
 */
import wallet from 'icon:account_balance_wallet';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { PaymentStatusChip } from '~/shared/widgets/PaymentStatusChip';
import { SectionCard } from '~/shared/widgets/SectionCard';

export function PaymentSummary({ order }: { order: ServiceOrder }) {
  const { laborAmount, partsAmount, discountAmount, paidAmount, paymentStatus, paymentMethod } = order;
  // Taken off its object, so tl is called without FormatUtils as its this.
  const { tl } = FormatUtils;
  // Boolean matters for the discount: a bare 0 before && would be drawn as the text "0".
  return (
    <SectionCard title="Ödeme Özeti" icon={wallet} trailing={<PaymentStatusChip status={paymentStatus} />}>
      <InfoRow numeric label="İşçilik" value={tl(laborAmount)} />
      <InfoRow numeric label="Parça" value={tl(partsAmount)} />
      {Boolean(discountAmount) && <InfoRow numeric label="İndirim" value={`-${tl(discountAmount)}`} />}
      <InfoRow numeric label="Toplam" value={tl(ServiceOrder.totalAmount(order))} />
      <InfoRow numeric label="Ödenen" value={tl(paidAmount)} />
      <InfoRow numeric label="Kalan" value={tl(ServiceOrder.remainingAmount(order))} />
      {paymentMethod && <InfoRow numeric label="Yöntem" value={PaymentMethod[paymentMethod].label} />}
    </SectionCard>
  );
}
