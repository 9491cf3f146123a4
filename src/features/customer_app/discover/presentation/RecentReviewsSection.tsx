/*
 * Shows the latest reviews, each as a card that opens the profile of the workshop it is about. The
 * list comes from one provider without a province, so it stays the same when another is chosen.
 */
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { joined } from '~/core/utils/joined';
import type { DirectoryRecentReview } from '~/domain/entities/DirectoryReview';
import { Card } from '~/ui/Card';
import { profilePath } from '../../directory/directoryLinks';
import { recentReviewsProvider } from '../../directory/directoryProviders';
import { SectionTitle } from '../../directory/presentation/SectionTitle';
import classes from './RecentReviewsSection.module.css';

export function RecentReviewsSection() {
  const reviews = useWatch(recentReviewsProvider, ({ value }) => value);
  // Covers both a missing list and an empty one, so no heading stands over nothing. The workshop's
  // slug serves as the key below, which relies on there being one review for each workshop.
  if (!reviews?.length) return null;
  return (
    <>
      <SectionTitle title="Son yorumlar" subtitle="Dükkân başına en yeni yorum" />
      {reviews.map((review) => (
        <RecentReview key={review.businessSlug} review={review} />
      ))}
    </>
  );
}

function RecentReview({ review }: { review: DirectoryRecentReview }) {
  const router = useRouter();
  const { businessName, businessSlug, rating, customerName, badge, excerpt, truncated } = review;
  // A rating of 4 is drawn as four stars, with no empty fifth, and the label tells a screen reader
  // that it is out of five. The rating must not be negative, or repeat throws. The ellipsis is
  // added here because the excerpt comes with only a flag that it was cut.
  return (
    <Card padding={12} onTap={() => void router.push(profilePath(businessSlug))}>
      <strong>{businessName}</strong>
      <p className={classes.by}>
        <span className={classes.stars} role="img" aria-label={`5 üzerinden ${rating}`}>
          {'★'.repeat(rating)}
        </span>{' '}
        {joined([customerName, badge])}
      </p>
      <p>{truncated ? `${excerpt}…` : excerpt}</p>
    </Card>
  );
}
