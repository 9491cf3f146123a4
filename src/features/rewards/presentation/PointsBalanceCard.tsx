import redeem from 'icon:redeem';
import star from 'icon:star-fill';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { ReferralRules } from '~/domain/entities/ReferralRules';
import { RewardPointsSummary } from '~/domain/entities/RewardPointsSummary';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import classes from './Rewards.module.css';

export function PointsBalanceCard({ summary }: { summary: RewardPointsSummary }) {
  const router = useRouter();
  const pendingLine = RewardPointsSummary.pendingLine(summary);
  return (
    <Card padding={20} color="var(--rv-points-card)">
      <div className={classes.balance}>
        <Icon path={star} size={44} color={SignalColor.orange} />
        <p className={classes.points}>{FormatUtils.count(summary.balance)} Puan</p>
        <p className={classes.small}>Kullanılabilir</p>
        {pendingLine && <p className={classes.pending}>{pendingLine}. Bu sürede harcanamaz.</p>}
        {ReferralRules.visibleSpendLinesFor().map((line) => (
          <p key={line} className={classes.small}>
            {line}
          </p>
        ))}
        <Button icon={redeem} onPressed={() => void router.push('/rewards/shop')}>
          Hediye Dükkanı
        </Button>
      </div>
    </Card>
  );
}
