/*
 * Puts the referral page together: the workshop's own code and ways to share it, then what it has
 * earned, then the guide and the invited workshops. The cards mostly fetch their own data, so one
 * that is slow or fails does not hold up the rest. What the page itself works out is the code and
 * whether the user is the owner, and it hands these down. The shop showcase, the received
 * invitation and the code entry are left out for staff.
 */
import { useWatch } from '~/core/container';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useIsOwner } from '~/features/auth/useIsOwner';
import { Loaded } from '~/shared/widgets/Loaded';
import { OneByOne } from '~/ui/OneByOne';
import { Scaffold } from '~/ui/Scaffold';
import { vitrinReferralProvider } from '../referralProviders';
import { shareReferralOnWhatsApp } from '../shareReferralOnWhatsApp';
import { ApplyCodeCard } from './ApplyCodeCard';
import { EarnGuideCard } from './EarnGuideCard';
import { InvitedBusinesses } from './InvitedBusinesses';
import { PlateCodeCard } from './PlateCodeCard';
import { PointsCard } from './PointsCard';
import { ProgressSection } from './ProgressSection';
import { ReceivedCard } from './ReceivedCard';
import { ReferralInviteQrCard } from './ReferralInviteQrCard';
import { ReferralSummary } from './ReferralSummary';
import classes from './Referrals.module.css';
import { ShopShowcase } from './ShopShowcase';
import { VitrinReferralCard } from './VitrinReferralCard';

/** The workshop brings others to the platform, and what that has earned it. */
export function ReferralScreen() {
  const isOwner = useIsOwner();
  // Empty while there is no business or it has no code. The QR card gets this raw value and shows
  // nothing for it.
  const code = useWatch(currentBusinessProvider, (business) => business?.referralCode) ?? '';
  // A dash fills the place of a missing code in the cards that stay visible. It must not go to the
  // QR card in place of the empty string.
  const shownCode = code || '-';
  return (
    <Scaffold title="Referanslarım" contentWidth={640}>
      <OneByOne>
        <PlateCodeCard code={shownCode} />
        <ReferralInviteQrCard code={code} />
        <ReferralSummary />
        <Loaded compact source={vitrinReferralProvider} placeholder={null} failedTitle="Davetleriniz yüklenemedi">
          {(vitrin) =>
            vitrin && <VitrinReferralCard summary={vitrin} code={shownCode} share={shareReferralOnWhatsApp} />
          }
        </Loaded>
        <ProgressSection />
        <PointsCard isOwner={isOwner} />
        {isOwner && <ShopShowcase />}
        <EarnGuideCard />
        {isOwner && <ReceivedCard />}
        {isOwner && <ApplyCodeCard />}
        <h2 className={classes.heading}>Davet Edilen İşletmeler</h2>
        <InvitedBusinesses />
      </OneByOne>
    </Scaffold>
  );
}
