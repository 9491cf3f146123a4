import edit from 'icon:edit';
import type { CSSProperties } from 'react';
import { SignalColor } from '~/core/theme/SignalColor';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { Button } from '~/ui/Button';
import { campaignFixMessage } from '../campaignRules';
import classes from './AdOrder.module.css';

interface CampaignFixBoxProps {
  boost: BusinessBoost;
  canManage: boolean;
  onEdit: (boost: BusinessBoost) => void;
}

/** Says that the text of an ad was taken down, or is somebody else's, and leads to its correction. */
export function CampaignFixBox({ boost, canManage, onEdit }: CampaignFixBoxProps) {
  const isHidden = boost.metadata.campaign?.moderationHidden;
  const color = isHidden ? SignalColor.red : SignalColor.blue;
  return (
    <div
      className={classes.fix}
      style={{ '--color': color } as CSSProperties}
      data-key={`boost-campaign-fix-${boost.id}`}
    >
      <p>{campaignFixMessage(boost)}</p>
      {canManage ? (
        <Button
          variant="outlined"
          icon={edit}
          onPressed={() => onEdit(boost)}
          dataKey={`boost-campaign-edit-${boost.id}`}
        >
          Metni düzelt
        </Button>
      ) : (
        <p>Metni düzeltmeyi Patron yapabilir.</p>
      )}
    </div>
  );
}
