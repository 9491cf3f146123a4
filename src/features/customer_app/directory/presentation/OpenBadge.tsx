/*
 * Turns a workshop's opening hours and the current time into a coloured pill, or into nothing when
 * there is no text for the status.
 */
import doNotDisturb from 'icon:do_not_disturb_on';
import schedule from 'icon:schedule';
import { useNow } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { openBadgeText } from '~/domain/entities/openingHours';
import { RvPill } from '~/shared/widgets/RvPill';

/** Whether a workshop is open now; nothing where that can't be told. */
export function OpenBadge({ business }: { business: DirectoryBusiness }) {
  const status = DirectoryBusiness.openStatus(business, useNow());
  const label = openBadgeText(status);
  if (!label) return null;
  // Green needs a status that says open. Anything else that still has a label, a missing status
  // included, is drawn in red.
  return status?.open ? (
    <RvPill label={label} color={SignalColor.green} icon={schedule} />
  ) : (
    <RvPill label={label} color={SignalColor.red} icon={doNotDisturb} />
  );
}
