import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { Button } from '~/ui/Button';

interface CampaignFixBoxProps {
  boost: BusinessBoost;
  canManage: boolean;
  onEdit: (boost: BusinessBoost) => void;
}

/** Placeholder. */
export const CampaignFixBox = ({ boost, canManage, onEdit }: CampaignFixBoxProps) => (
  <Button variant="outlined" enabled={canManage} onPressed={() => onEdit(boost)}>
    Metni düzelt
  </Button>
);
