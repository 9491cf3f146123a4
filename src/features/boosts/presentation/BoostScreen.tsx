/*
 * Opens the ad page in steps: progress until user and business are known, a locked page without
 * the showcase right, and the ads for the rest. The boosts and the balance are watched only inside
 * Ads, so a member who is locked out never mounts what loads them. Ownership is passed down
 * separately, because the right to see the page is wider than the right to buy.
 */
import checklist from 'icon:checklist';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { AppInsets } from '~/core/theme/AppInsets';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { rewardPointsProvider } from '~/features/providers/rewards';
import { Loaded } from '~/shared/widgets/Loaded';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { Button } from '~/ui/Button';
import { CentredProgress } from '~/ui/CentredProgress';
import { Parts } from '~/ui/Parts';
import { Scaffold } from '~/ui/Scaffold';
import { myBoostsProvider } from '../boostProviders';
import { AdSections } from './AdSections';
import { BalanceHeader } from './BalanceHeader';
import classes from './Boosts.module.css';

/**
 * Shared by the locked page and the open one, so the heading stays the same either way.
 */
const TITLE = 'Reklam & Görünürlük';

/** The workshop's ads, and those that its points can buy. */
export function BoostScreen() {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  if (!user || !business) return <CentredProgress />;
  // Has to follow the check above, since it reads the access of a user who must exist.
  if (!RolePermissions.canManageShowcase(user.access)) {
    return (
      <LockedPage
        title={TITLE}
        heading="Bu bölüm «Vitrin ve reklam» yetkisi ister. Yetki için işletme sahibinize başvurun."
        dataKey="boost-role-locked"
      />
    );
  }
  return (
    <Scaffold title={TITLE}>
      <Ads isOwner={user.access.isOwner} />
    </Scaffold>
  );
}

/**
 * Kept apart from BoostScreen so that its watches start only after the right has been checked.
 */
function Ads({ isOwner }: { isOwner: boolean }) {
  const router = useRouter();
  // Counts as 0 while there is no value. The header shows that 0 and the package cards receive the
  // same number, so the two cannot disagree.
  const balance = useWatch(rewardPointsProvider, ({ value }) => value?.balance) ?? 0;
  // The way to the submissions stands outside Loaded, so it can be used even while the boosts are
  // not there.
  return (
    <div className={classes.page} style={{ padding: AppInsets.page({ fab: true }) }}>
      <Parts>
        <BalanceHeader balance={balance} onTap={isOwner ? () => void router.push('/referrals') : undefined} />
        <Button
          wide
          variant="outlined"
          icon={checklist}
          onPressed={() => void router.push('/boosts/submissions')}
          dataKey="boost-open-submissions"
        >
          Reklamlarım: onay durumu ve gerekçeler
        </Button>
        <Loaded compact source={myBoostsProvider}>
          {(boosts) => <AdSections boosts={boosts} isOwner={isOwner} balance={balance} />}
        </Loaded>
      </Parts>
    </div>
  );
}
