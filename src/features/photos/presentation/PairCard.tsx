/*
 * Shows a finished pair side by side, with a line below that says whether it is on display or
 * still waits for the customer's consent. The card decides nothing itself: the parent passes the
 * state and, for those who may, the function that breaks up the pair.
 */
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Text } from '~/ui/Text';
import { PhotoContent } from './PhotoContent';
import classes from './ShowcasePairs.module.css';

interface PairCardProps {
  before: VehiclePhoto;
  after: VehiclePhoto;
  /** Whether the customer has agreed to it. */
  shown: boolean;
  /** None for who may not. */
  onUnpair: (() => void) | undefined;
  /**
   * Disables the button but leaves it in place, unlike a missing onUnpair, which removes it.
   */
  busy: boolean;
}

export function PairCard({ before, after, shown, onUnpair, busy }: PairCardProps) {
  return (
    <Card>
      <div className={classes.pair}>
        <Side photo={before} label="ÖNCE" />
        <Side photo={after} label="SONRA" />
      </div>
      <div className={classes.status}>
        <Text weight={700} color={shown ? rvTokens.successText : rvTokens.textSecondary}>
          {shown ? 'Vitrinde görünüyor' : 'Müşteri onayı bekleniyor'}
        </Text>
        {onUnpair && (
          <Button variant="text" onPressed={onUnpair} enabled={!busy}>
            Çifti boz
          </Button>
        )}
      </div>
    </Card>
  );
}

/**
 * Asks for the thumbnail and fills its frame, whereas BeforeAfterCompare fits the photo in with
 * "contain".
 */
function Side({ photo, label }: { photo: VehiclePhoto; label: string }) {
  return (
    <figure className={classes.side}>
      <PhotoContent photo={photo} fit="cover" thumbnail />
      <figcaption>{label}</figcaption>
    </figure>
  );
}
