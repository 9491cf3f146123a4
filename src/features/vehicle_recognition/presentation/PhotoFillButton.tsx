/*
 * Draws the button that starts a photo fill and marks it as a target for the tour. It can be
 * pressed only while the controller is idle and a handler is given.
 */
import wandStars from 'icon:wand_stars';
import { useController } from '~/core/container';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import type { VehiclePhotoFillController } from '../VehiclePhotoFillController';

interface PhotoFillButtonProps {
  controller: VehiclePhotoFillController;
  /** None while the form takes no changes. */
  onPressed?: () => void;
}

export function PhotoFillButton({ controller, onPressed }: PhotoFillButtonProps) {
  // Subscribes to the controller, so the button locks and unlocks with a run even when the parent
  // does not render again.
  const { busy } = useController(controller);
  return (
    <TourTarget tourKey={TourKeys.recognitionPhoto}>
      <Button
        variant="outlined"
        wide
        icon={<Icon path={wandStars} size={20} />}
        enabled={!busy && onPressed !== undefined}
        onPressed={onPressed}
        dataKey="photo-fill-button"
      >
        Fotoğrafla doldur
      </Button>
    </TourTarget>
  );
}
