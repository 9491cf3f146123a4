import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { sumOf } from '~/core/utils/sumOf';
import { type PricedOrder, ServiceOrder } from '~/domain/entities/ServiceOrder';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { PaymentStatusChip } from '~/shared/widgets/PaymentStatusChip';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import classes from './PaymentForm.module.css';

interface PaymentTotalsProps {
  order: PricedOrder;
  /** Whoever types only what he has just received sees that it isn't added to this. Nothing where nobody can type. */
  paidBefore: number;
}

/** What the amounts that are entered come to. */
export function PaymentTotals({ order, paidBefore }: PaymentTotalsProps) {
  const { paidAmount, paymentStatus } = order;
  const remaining = ServiceOrder.remainingAmount(order);
  return (
    <Card padding={16}>
      <InfoRow
        numeric
        label="Toplam"
        value={FormatUtils.tl(ServiceOrder.totalAmount(order))}
        valueColor={rvTokens.textPrimary}
      />
      <InfoRow
        numeric
        label="Ödenen"
        value={FormatUtils.tl(paidAmount)}
        valueColor={paidAmount > 0 ? SignalColor.green : undefined}
      />
      {paidBefore > 0 && (
        <InfoRow numeric label="Şimdi alınan" value={FormatUtils.tl(sumOf([paidAmount, -paidBefore]))} />
      )}
      <Divider />
      <RvSplitWrap>
        <p className={classes.remaining}>
          <b>Kalan</b>{' '}
          <span style={{ color: accentText(remaining > 0 ? SignalColor.red : SignalColor.green) }}>
            {FormatUtils.tl(remaining)}
          </span>
        </p>
        <PaymentStatusChip status={paymentStatus} />
      </RvSplitWrap>
    </Card>
  );
}
