import groupAdd from 'icon:group_add';
import storefront from 'icon:storefront';
import type { Referral } from '~/domain/entities/Referral';
import { ReferralStatus } from '~/domain/enums/ReferralStatus';
import { referralStatusStyle } from '~/shared/statusStyles';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { RvPill } from '~/shared/widgets/RvPill';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { VirtualList } from '~/ui/VirtualList';
import { referralsProvider } from '../referralProviders';
import { ReferralTexts } from '../referralTexts';
import classes from './Referrals.module.css';

export const InvitedBusinesses = () => (
  <Loaded compact source={referralsProvider}>
    {(referrals) => <Invited referrals={referrals} />}
  </Loaded>
);

function Invited({ referrals }: { referrals: readonly Referral[] }) {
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
