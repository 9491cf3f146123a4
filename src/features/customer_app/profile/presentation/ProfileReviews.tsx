/*
 * Shows the first reviews of a workshop in a card, under a line with the averages per criterion,
 * and links to the page with all of them.
 */
import rateReview from 'icon:rate_review';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Text } from '~/ui/Text';
import { reviewsPath } from '../profileLinks';
import { criteriaLine } from '../profileTexts';
import classes from './BusinessProfile.module.css';
import { ReviewTile } from './ReviewTile';

const SHOWN = 5;

/** The newest of what customers say, and the way to all of it. */
export function ProfileReviews({ detail }: { detail: DirectoryBusinessDetail }) {
  const router = useRouter();
  const { slug, ratingCount } = detail.business;
  // Takes the first five as they come. Nothing is sorted here, so the order has to be right in the
  // detail already.
  const reviews = detail.reviews.slice(0, SHOWN);
  const criteria = criteriaLine(detail);
  // Without reviews the whole card is gone, the criteria line included. Further down, 12 ratings
  // with 5 tiles bring the button, 3 with 3 do not.
  if (reviews.length === 0) return null;
  return (
    <SectionCard title="Yorumlar" icon={rateReview}>
      {criteria && <Text color={rvTokens.textSecondary}>{criteria}</Text>}
      <div className={classes.reviews}>
        {reviews.map((review) => (
          <ReviewTile key={review.id} review={review} />
        ))}
      </div>
      {ratingCount > reviews.length && (
        <div className={classes.more}>
          <Button variant="text" onPressed={() => void router.push(reviewsPath(slug))}>
            Tüm yorumlar ({ratingCount})
          </Button>
        </div>
      )}
    </SectionCard>
  );
}
