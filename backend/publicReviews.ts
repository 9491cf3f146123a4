import { sum } from './figures.ts';
import type { World } from './world.ts';

/** What everybody may read about the demo workshop, newest first. */
export const publicReviews = ({ reviews }: World) =>
  reviews
    .filter(({ business_id, status, pending_verification }) => {
      return business_id === 1 && status === 'published' && !pending_verification;
    })
    .toSorted((a, b) => b.created_at.localeCompare(a.created_at));

export function ratingOf(world: World) {
  const stars = publicReviews(world).map(({ rating }) => rating ?? 0);
  return { rating_avg: stars.length > 0 ? sum(stars) / stars.length : null, rating_count: stars.length };
}
