/*
 * Shows the reward balance as a green tile that pushes the points page when tapped, and draws
 * nothing while the provider has no value.
 */
import star from 'icon:star-fill';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { rewardPointsProvider } from '~/features/providers/rewards';
import { TintedTile } from './TintedTile';

export function OwnerPointsCard() {
  const router = useRouter();
  const { value: points } = useWatch(rewardPointsProvider);
  // The test is on the points object, not on the number in it, so a balance of 0 still gets its
  // tile.
  if (!points) return null;
  return (
    <TintedTile
      icon={star}
      color={SignalColor.green}
      tint={0.06}
      title={<b style={{ color: rvTokens.successText }}>{FormatUtils.count(points.balance)} Puan</b>}
      subtitle="Referans puanlarınız — Hediye Dükkanı'nda kullanın"
      onTap={() => void router.push('/rewards/points')}
    />
  );
}
