import groupAdd from 'icon:group_add';
import storefront from 'icon:storefront';
import { useWatch } from '~/core/container';
import type { Referral } from '~/domain/entities/Referral';
import { ReferralStatus } from '~/domain/enums/ReferralStatus';
import { referralStatusStyle } from '~/shared/statusStyles';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { RvPill } from '~/shared/widgets/RvPill';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { ListTile } from '~/ui/ListTile';
import { VirtualList } from '~/ui/VirtualList';
import { referralsProvider } from '../referralProviders';
import { ReferralTexts } from '../referralTexts';
import classes from './Referrals.module.css';

export function InvitedBusinesses() {
  const { value: referrals, loading, error } = useWatch(referralsProvider);
  if (!referrals) return loading ? <CentredProgress /> : <ErrorRetry compact error={error} />;
  if (referrals.length === 0) {
    return (
      <EmptyState
        icon={groupAdd}
        title="Henüz referansınız yok"
        subtitle="Kodunuzu paylaşarak puan kazanmaya başlayın."
      />
    );
  }
  return (
    <VirtualList items={referrals} itemHeight={100} label="Davet Edilen İşletmeler">
      {(referral) => <InvitedCard referral={referral} />}
    </VirtualList>
  );
}

const InvitedCard = ({ referral }: { referral: Referral }) => (
  <Card>
    <ListTile
      icon={storefront}
      title={
        <span className={classes.invited}>
          <b>{referral.referredBusinessName}</b>
          <RvPill label={ReferralStatus[referral.status].label} color={referralStatusStyle(referral.status).color} />
        </span>
      }
      subtitle={<span className={classes.lines}>{ReferralTexts.referralLines(referral).join('\n')}</span>}
    />
  </Card>
);
