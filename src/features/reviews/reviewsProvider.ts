import { reviewRepositoryProvider } from '~/data/providers/reviewRepositoryProvider';
import { workshopData } from '~/features/providers/serverData';

export const reviewsProvider = workshopData(
  'reviews',
  reviewRepositoryProvider,
  (reviews) => reviews.fetchReviews(),
  [],
);
