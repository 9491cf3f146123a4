import type { BusinessReview } from '~/domain/entities/BusinessReview';
import type { ReviewInvite } from '~/domain/entities/ReviewInvite';
import type { ReviewOpenLink } from '~/domain/entities/ReviewOpenLink';

/** What customers say of the workshop. */
export interface ReviewRepository {
  fetchReviews(): Promise<BusinessReview[]>;
  reply(reviewId: string, replyText: string): Promise<void>;
  /** Asks the platform's staff to look at a review. */
  report(reviewId: string, reason: string, details: string): Promise<void>;

  fetchOpenLink(): Promise<ReviewOpenLink>;
  /** The former link no longer works. */
  rotateOpenLink(): Promise<ReviewOpenLink>;

  /** An order has one invite: asking again gives the same. */
  createInvite(orderId: string): Promise<ReviewInvite>;
}
