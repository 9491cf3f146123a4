import { rvTokens } from '~/core/theme/RaveloTokens';
import type { BoostPackage } from '~/domain/entities/BoostPackage';
import { Text } from '~/ui/Text';
import { startAndRefund } from '../purchaseTexts';
import classes from './AdOrder.module.css';

/** When the ad begins, and what becomes of its points. */
export function StartAndRefundLines({ offered }: { offered: BoostPackage }) {
  const { start, refund } = startAndRefund(offered);
  return (
    <div>
      <Text size={14} weight={800} dataKey="purchase-start-line">
        {start}
      </Text>
      <Text size={13} color={rvTokens.textSecondary} dataKey="purchase-refund-line">
        {refund}
      </Text>
    </div>
  );
}

export const ShortfallNote = () => (
  <p className={classes.shortfall} data-key="purchase-manual-hint">
    Puanınız bu paket için yetmiyor.
  </p>
);
