/*
 * Renders either a note that explains why the boost can't be ended, or a red button that cancels
 * it. One reading of the clock feeds both the check and the choice of the button's words.
 */
import { useNow } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { boostStageOf } from '../boostStages';
import { cannotEndText, endingWords } from '../endingBoosts';
import type { BoostActions } from './useBoostActions';

interface EndBoostProps {
  boost: BusinessBoost;
  canManage: boolean;
  actions: BoostActions;
}

/** Stops an ad or takes it back; says who can, where the member can't. */
export function EndBoost({ boost, canManage, actions }: EndBoostProps) {
  const now = useNow();
  // Any text here replaces the button; an empty result means that ending is allowed.
  const whyNot = cannotEndText(boost, canManage, now);
  if (whyNot) {
    // The key tells the two reasons apart: a member who may manage ads gets cancel-note, any other
    // gets owner-only.
    const dataKey = `boost-${canManage ? 'cancel-note' : 'owner-only'}-${boost.id}`;
    return <Note dataKey={dataKey}>{whyNot}</Note>;
  }
  const { label, icon } = endingWords[boostStageOf(boost, now)];
  return (
    <Button
      variant="outlined"
      color={SignalColor.red}
      icon={icon}
      enabled={!actions.busy}
      onPressed={() => void actions.cancel(boost)}
      dataKey={`boost-cancel-${boost.id}`}
    >
      {label}
    </Button>
  );
}
