import { sum } from './figures.ts';
import type { World } from './world.ts';

/** What everybody may read about a workshop, the demo one when absent, newest first. */
export const publicReviews = ({ reviews }: World, workshop = 1) =>
  reviews
    .filter(({ business_id, status, pending_verification }) => {
      return business_id === workshop && status === 'published' && !pending_verification;
    })
    .toSorted((a, b) => b.created_at.localeCompare(a.created_at));

export function ratingOf(world: World, workshop?: number) {
  const stars = publicReviews(world, workshop).map(({ rating }) => rating ?? 0);
  return { rating_avg: stars.length > 0 ? sum(stars) / stars.length : null, rating_count: stars.length };
}
