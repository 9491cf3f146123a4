/*
 * Small notes that CampaignOrderSheet and PurchaseSheet share, so that both word the start, the
 * refund and a lack of points alike.
 */
import { useNow } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import type { BoostPackage } from '~/domain/entities/BoostPackage';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { TOO_FEW_POINTS } from '../adSentences';
import { startAndRefund } from '../purchaseTexts';

/** When the ad begins, and what becomes of its points. */
export function StartAndRefundLines({ offered }: { offered: BoostPackage }) {
  // Both sentences come from one call with one time, so they describe the same moment.
  const { start, refund } = startAndRefund(offered, useNow());
  return (
    <div>
      <Text size={14} weight={800} dataKey="purchase-start-line">
        {start}
      </Text>
      <Note dataKey="purchase-refund-line">{refund}</Note>
    </div>
  );
}

/**
 * Checks nothing itself; the sheets render it when the balance is below the price.
 */
export const ShortfallNote = () => (
  <TintedBox color={SignalColor.amber} dataKey="purchase-manual-hint">
    <Text size={13}>{TOO_FEW_POINTS}</Text>
  </TintedBox>
);
