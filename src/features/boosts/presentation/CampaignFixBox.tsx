/*
 * Shows a tinted box with the sentence that campaignFixMessage builds for one boost, and below it
 * either an edit button or a line that points to the owner. The actions come from the parent, so
 * the button is disabled by the same busy flag as whatever else uses that object.
 */
import edit from 'icon:edit';
import { SignalColor } from '~/core/theme/SignalColor';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { Button } from '~/ui/Button';
import { campaignFixMessage } from '../campaignRules';
import type { BoostActions } from './useBoostActions';

interface CampaignFixBoxProps {
  boost: BusinessBoost;
  canManage: boolean;
  actions: BoostActions;
}

/** Says that the text of an ad was taken down, or is somebody else's, and leads to its correction. */
export function CampaignFixBox({ boost, canManage, actions }: CampaignFixBoxProps) {
  // Without campaign metadata this is undefined, and the box turns blue like that of a campaign
  // that isn't hidden.
  const isHidden = boost.metadata.campaign?.moderationHidden;
  return (
    <TintedBox color={isHidden ? SignalColor.red : SignalColor.blue} dataKey={`boost-campaign-fix-${boost.id}`}>
      <p>{campaignFixMessage(boost)}</p>
      {canManage ? (
        <Button
          variant="outlined"
          icon={edit}
          enabled={!actions.busy}
          onPressed={() => void actions.editCampaign(boost)}
          dataKey={`boost-campaign-edit-${boost.id}`}
        >
          Metni düzelt
        </Button>
      ) : (
        <p>Metni düzeltmeyi Patron yapabilir.</p>
      )}
    </TintedBox>
  );
}
