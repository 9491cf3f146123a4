import flag from 'icon:flag';
import replyIcon from 'icon:reply';
import type { CSSProperties } from 'react';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { BusinessReview } from '~/domain/entities/BusinessReview';
import { PageTour } from '~/features/tours/PageTour';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { RatingStars } from '~/shared/widgets/RatingStars';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import classes from './Reviews.module.css';
import type { ReviewActions } from './useReviewActions';

interface PublishedCardProps {
  review: BusinessReview;
  actions: ReviewActions;
  /** The tour explains answers here. */
  isReplyTarget: boolean;
}

/** What a customer has written, and what the workshop can do about it. */
export function PublishedCard({ review, actions, isReplyTarget }: PublishedCardProps) {
  const { id, rating = 0, customerName, publishedAt, badge, pendingLabel, comment, replyText } = review;
  return (
    <Card padding={14} dataKey={`review-${id}`}>
      <div className={classes.card}>
        <div className={classes.head}>
          <RatingStars rating={rating} color={SignalColor.orange} size={18} />
          <b className={classes.name}>{customerName || 'Müşteri'}</b>
          {publishedAt && <Note faint>{FormatUtils.date(publishedAt)}</Note>}
        </div>
        {badge && <Badge id={id} badge={badge} />}
        {pendingLabel && (
          <Text size={13} weight={700} color={accentText(SignalColor.orange)} dataKey={`review-pending-${id}`}>
            {pendingLabel}
          </Text>
        )}
        {comment && <p className={classes.comment}>{comment}</p>}
        {replyText ? (
          <div className={classes.reply} style={{ '--color': SignalColor.blue } as CSSProperties}>
            <Text size={13} weight={700} color={accentText(SignalColor.blue)}>
              Cevabınız
            </Text>
            <p>{replyText}</p>
          </div>
        ) : (
          <TourTarget tourKey={isReplyTarget ? TourKeys.reviewsReply : undefined}>
            <Button
              variant="outlined"
              icon={replyIcon}
              enabled={!actions.busy}
              onPressed={() => actions.reply(review)}
              dataKey={`review-reply-${id}`}
            >
              Cevap Yaz
            </Button>
          </TourTarget>
        )}
        {isReplyTarget && <PageTour id="reviews" />}
        <Complaint review={review} actions={actions} />
      </div>
    </Card>
  );
}

function Badge({ id, badge }: { id: string; badge: string }) {
  const comesFromWork = badge === 'İşe bağlı';
  return (
    <Text
      size={13}
      weight={700}
      color={comesFromWork ? accentText(SignalColor.green) : rvTokens.textMuted}
      dataKey={`review-badge-${id}`}
    >
      {comesFromWork ? `✓ ${badge}` : badge}
    </Text>
  );
}

function Complaint({ review, actions }: { review: BusinessReview; actions: ReviewActions }) {
  if (review.reportedByBusiness) {
    return (
      <Note faint dataKey={`review-reported-${review.id}`}>
        Şikâyet ettiniz; Ravelo inceliyor.
      </Note>
    );
  }
  return (
    <Button
      variant="text"
      icon={flag}
      enabled={!actions.busy}
      onPressed={() => actions.report(review)}
      dataKey={`review-report-open-${review.id}`}
    >
      Şikâyet et
    </Button>
  );
}
