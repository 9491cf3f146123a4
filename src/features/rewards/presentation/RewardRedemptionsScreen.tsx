import gift from 'icon:featured_seasonal_and_gifts';
import redeem from 'icon:redeem';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { RewardRedemption } from '~/domain/entities/RewardRedemption';
import { RedemptionStatus } from '~/domain/enums/RedemptionStatus';
import { redemptionStatusStyle } from '~/shared/statusStyles';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { RvPill } from '~/shared/widgets/RvPill';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { VirtualList } from '~/ui/VirtualList';
import { rewardRedemptionsProvider } from '../rewardRedemptionsProvider';
import { OwnerPage } from './OwnerPage';
import classes from './Rewards.module.css';

const TITLE = 'Hediye Taleplerim';

/** The gifts that the workshop has asked for, and how far they are. */
export function RewardRedemptionsScreen() {
  return (
    <OwnerPage
      title={TITLE}
      reason="Hediye talepleri yalnızca Patron rolü tarafından görüntülenebilir."
      source={rewardRedemptionsProvider}
    >
      {(redemptions) =>
        redemptions.length === 0 ? (
          <NoRedemptions />
        ) : (
          <VirtualList items={redemptions} itemHeight={88} label={TITLE}>
            {(redemption) => <RedemptionCard redemption={redemption} />}
          </VirtualList>
        )
      }
    </OwnerPage>
  );
}

function NoRedemptions() {
  const router = useRouter();
  return (
    <EmptyState
      icon={redeem}
      title="Henüz hediye talebiniz yok"
      subtitle="Puanlarınızı Hediye Dükkanı'nda kullanabilirsiniz."
      actionLabel="Hediye Dükkanı"
      onAction={() => void router.push('/rewards/shop')}
    />
  );
}

const RedemptionCard = ({
  redemption: { itemName, pointsSpent, createdAt, status },
}: {
  redemption: RewardRedemption;
}) => (
  <Card>
    <ListTile
      icon={<Icon path={gift} color={SignalColor.orange} />}
      title={<b>{itemName}</b>}
      subtitle={
        <>
          {`${FormatUtils.count(pointsSpent)} puan • ${FormatUtils.date(createdAt)}`}
          {status === 'shipped' && (
            <b className={classes.cargo} style={{ color: accentText(SignalColor.orange) }}>
              Kargo Durumu: Gönderildi — takip bilgisi e-posta ile iletildi.
            </b>
          )}
        </>
      }
      trailing={<RvPill label={RedemptionStatus[status].label} color={redemptionStatusStyle(status).color} />}
    />
  </Card>
);
