/*
 * Draws one review as an article: stars, then author and day on one line, then the badge, the
 * comment and the workshop's answer as far as they exist.
 */
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { DirectoryReview } from '~/domain/entities/DirectoryReview';
import { RatingStars } from '~/shared/widgets/RatingStars';
import { RvPill } from '~/shared/widgets/RvPill';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import classes from './ReviewTile.module.css';

/** What one customer says of a workshop, and what it answers. */
export function ReviewTile({ review }: { review: DirectoryReview }) {
  // Without a publishing date the name stands alone, with no separator: a review of only an id and
  // a rating reads "Müşteri".
  const { rating, customerName, publishedAt, badge, comment, replyText } = review;
  return (
    <article className={classes.review}>
      <Row align="center" gap="0 8px">
        <RatingStars rating={rating} color={SignalColor.amber} />
        <Note>{joined([customerName, publishedAt && FormatUtils.longDate(publishedAt)])}</Note>
      </Row>
      {badge && <RvPill label={badge} color={SignalColor.green} />}
      {comment && <p>{comment}</p>}
      {replyText && <p className={classes.reply}>İşletmenin cevabı: {replyText}</p>}
    </article>
  );
}
