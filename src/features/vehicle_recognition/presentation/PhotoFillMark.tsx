/*
 * Draws a small icon beside a form field whose text came from a photo fill, with the controller's
 * hint as tooltip and label. Without a hint there is no mark.
 */
import history from 'icon:history';
import wandStars from 'icon:wand_stars-fill';
import warning from 'icon:warning';
import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Icon } from '~/ui/Icon';
import type { PhotoFillField, VehiclePhotoFillController } from '../VehiclePhotoFillController';
import classes from './PhotoFillMark.module.css';

interface PhotoFillMarkProps {
  controller: VehiclePhotoFillController;
  field: PhotoFillField;
}

/** Says that the field was filled from a photo; gone as soon as its text is changed. */
export function PhotoFillMark({ controller, field }: PhotoFillMarkProps) {
  const { lowConfidence } = useController(controller);
  // The result is not needed; the call makes the mark render again on each edit of the field, so
  // that hintFor is asked anew.
  useController(controller.texts[field]);
  const hint = controller.hintFor(field);
  if (!hint) return null;
  const look = () => {
    // Comes before the confidence check: a value from a record keeps the history icon even when
    // the recognition was unsure.
    if (controller.isFromRecord(field)) return { path: history, color: rvTokens.accentStrong };
    return lowConfidence
      ? { path: warning, color: rvTokens.warningText }
      : { path: wandStars, color: rvTokens.accentStrong };
  };
  return (
    <span className={classes.mark} title={hint} data-key={`photo-fill-mark-${field}`}>
      <Icon {...look()} size={18} label={hint} />
    </span>
  );
}
