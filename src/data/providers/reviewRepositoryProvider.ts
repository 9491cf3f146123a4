/*
 * Provides the review repository, with the API class behind the interface that users work with.
 */
import { provider } from '~/core/container';
import { ApiReviewRepository } from '~/data/api/ApiReviewRepository';
import type { ReviewRepository } from '~/domain/repositories/ReviewRepository';

export const reviewRepositoryProvider = provider((): ReviewRepository => new ApiReviewRepository(), {
  name: 'reviewRepository',
});
