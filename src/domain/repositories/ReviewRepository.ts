import type { ReviewInvite } from '~/domain/entities/ReviewInvite';

export interface ReviewRepository {
  /** An order has one invite: asking again gives the same. */
  createInvite(orderId: string): Promise<ReviewInvite>;
}
