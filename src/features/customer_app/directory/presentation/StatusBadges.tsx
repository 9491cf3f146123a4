/*
 * Gathers the status pills of a workshop. The flag swaps the opening badge for one that says help
 * comes now; the general emergency pill depends on the time and appears in either mode.
 */
import bolt from 'icon:bolt';
import schedule from 'icon:schedule';
import { useNow } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { emergencyServingNow, emergencyVisibleNow } from '~/domain/entities/emergencyLists';
import { RvPill } from '~/shared/widgets/RvPill';
import { OpenBadge } from './OpenBadge';
import classes from './StatusBadges.module.css';

interface StatusBadgesProps {
  business: DirectoryBusiness;
  /** Among emergency services: whether somebody comes now counts there, not whether the gates are open. */
  emergency?: boolean;
}

export function StatusBadges({ business, emergency = false }: StatusBadgesProps) {
  // One reading serves both emergency checks, so the two pills cannot disagree about the time. The
  // opening badge takes its own.
  const now = useNow();
  return (
    <div className={classes.badges}>
      {!emergency && <OpenBadge business={business} />}
      {emergency && emergencyServingNow(business, now) && (
        <RvPill label="Şu an acil hizmette" color={SignalColor.green} icon={schedule} />
      )}
      {emergencyVisibleNow(business, now) && <RvPill label="Acil hizmet" color={SignalColor.red} icon={bolt} />}
    </div>
  );
}
