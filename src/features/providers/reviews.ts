/*
 * Loads the signed-in workshop's reviews; without a workshop the list is empty.
 */
import { reviewRepositoryProvider } from '~/data/providers/reviewRepositoryProvider';
import { workshopData } from './serverData';

export const reviewsProvider = workshopData(
  'reviews',
  reviewRepositoryProvider,
  (reviews) => reviews.fetchReviews(),
  [],
);
