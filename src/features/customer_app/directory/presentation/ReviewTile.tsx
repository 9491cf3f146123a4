/*
 * Lays out a single review: stars and author first, then an optional badge, comment and reply,
 * each of which leaves no gap when it is missing.
 */
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { DirectoryReview } from '~/domain/entities/DirectoryReview';
import { RatingStars } from '~/shared/widgets/RatingStars';
import { RvPill } from '~/shared/widgets/RvPill';
import { Note } from '~/ui/Note';
import classes from './ReviewTile.module.css';

/** What one customer says of a workshop, and what it answers. */
export function ReviewTile({ review }: { review: DirectoryReview }) {
  const { rating, customerName, publishedAt, badge, comment, replyText } = review;
  // The date is joined to the name with a dot only if there is one, so an undated review shows the
  // bare name without a dangling separator.
  return (
    <article className={classes.review}>
      <div className={classes.head}>
        <RatingStars rating={rating} color={SignalColor.amber} />
        <Note>{publishedAt ? `${customerName} · ${FormatUtils.longDate(publishedAt)}` : customerName}</Note>
      </div>
      {badge && <RvPill label={badge} color={SignalColor.green} />}
      {comment && <p>{comment}</p>}
      {replyText && <p className={classes.reply}>İşletmenin cevabı: {replyText}</p>}
    </article>
  );
}
