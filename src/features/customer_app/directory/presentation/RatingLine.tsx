/*
 * Shows the average with its number of reviews, falling back to a note and then to nothing.
 */
import star from 'icon:star-fill';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import classes from './RatingLine.module.css';

/** What customers give a workshop, or what stands in the place of it. */
export function RatingLine({ business: { ratingAvg, ratingCount, ratingNote } }: { business: DirectoryBusiness }) {
  // Both are needed: an average of 4.6 with a count of 0 still falls through to the note.
  // Comparing with undefined lets an average of 0 pass as a real value.
  if (ratingAvg !== undefined && ratingCount > 0) {
    return (
      <p className={classes.rating}>
        <Icon path={star} size={18} color={SignalColor.amber} />
        <strong>{FormatUtils.oneDecimal(ratingAvg)}</strong>
        <span className={classes.count}>({ratingCount} yorum)</span>
      </p>
    );
  }
  return ratingNote ? <Note>{ratingNote}</Note> : null;
}
