import localShipping from 'icon:local_shipping';
import markChatRead from 'icon:mark_chat_read';
import reviewsIcon from 'icon:reviews';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { BusinessReview } from '~/domain/entities/BusinessReview';
import { PageTour } from '~/features/tours/PageTour';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { Parts } from '~/ui/Parts';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { VirtualList } from '~/ui/VirtualList';
import { awaitsReply } from '../awaitsReply';
import { InvitedCard } from './InvitedCard';
import { PublishedCard } from './PublishedCard';
import { ReviewLinkCard } from './ReviewLinkCard';
import { useReviewActions } from './useReviewActions';

interface ReviewsProps {
  reviews: readonly BusinessReview[];
  /** Leaves out what needs no answer. */
  awaitingOnly: boolean;
  onFiltered: (awaitingOnly: boolean) => void;
}

export function Reviews({ reviews, awaitingOnly, onFiltered }: ReviewsProps) {
  const awaiting = reviews.filter(awaitsReply);
  return (
    <Stack gap={12}>
      <Parts>
        {awaiting.length === 0 && <PageTour id="reviews" />}
        <TourTarget tourKey={TourKeys.reviewsInvite}>
          <Text color={rvTokens.textMuted} align="center" dataKey="reviews-invite-hint">
            Yorum, işletmenin gönderdiği davet linkiyle yazılır. Teslim edilmiş iş emrindeki "Yorum Daveti" düğmesiyle
            gelen yorumda "İşe bağlı" etiketi görünür; yorum linkiyle gelenlerde "Davetle".
          </Text>
        </TourTarget>
        <ReviewLinkCard />
        {reviews.length > 0 && (
          <Chips>
            <Chip label="Tümü" selected={!awaitingOnly} onTap={() => onFiltered(false)} dataKey="reviews-filter-all" />
            <Chip
              label={`Cevap bekleyen (${awaiting.length})`}
              selected={awaitingOnly}
              onTap={() => onFiltered(true)}
              dataKey="reviews-filter-unanswered"
            />
          </Chips>
        )}
        <ReviewList
          shown={awaitingOnly ? awaiting : reviews}
          awaitingOnly={awaitingOnly}
          firstAwaiting={awaiting[0]}
          isEmpty={!reviews.length}
        />
      </Parts>
    </Stack>
  );
}

interface ReviewListProps {
  shown: readonly BusinessReview[];
  awaitingOnly: boolean;
  firstAwaiting: BusinessReview | undefined;
  /** Nobody has written or been invited yet. */
  isEmpty: boolean;
}

function ReviewList({ shown, awaitingOnly, firstAwaiting, isEmpty }: ReviewListProps) {
  const actions = useReviewActions();
  if (isEmpty) return <NoReviews />;
  if (shown.length === 0) return <EmptyState icon={markChatRead} title="Cevap bekleyen yorum yok" />;
  return (
    <VirtualList
      items={shown}
      keyOf={({ id }) => id}
      itemHeight={200}
      label="Yorumlar"
      keeps={firstAwaiting}
      wanted={awaitingOnly}
    >
      {(review, index) => (
        <TourTarget tourKey={index === 0 ? TourKeys.reviewsList : undefined}>
          {review.status === 'invited' ? (
            <InvitedCard review={review} />
          ) : (
            <PublishedCard review={review} actions={actions} isReplyTarget={review === firstAwaiting} />
          )}
        </TourTarget>
      )}
    </VirtualList>
  );
}

function NoReviews() {
  const router = useRouter();
  return (
    <TourTarget tourKey={TourKeys.reviewsList}>
      <EmptyState
        icon={reviewsIcon}
        title="Henüz yorum yok"
        subtitle="Aracı teslim ettiğiniz işin sayfasından müşterinize yorum daveti gönderin ya da yukarıdaki yorum linkini WhatsApp'tan paylaşın."
        actionLabel="Teslim Edilen İşler"
        actionIcon={localShipping}
        onAction={() => router.go('/orders?durum=delivered')}
      />
    </TourTarget>
  );
}
