/*
 * Maps a workshop's profile and its reviews to their addresses; each screen's code is imported on
 * demand and gets the slug as its prop.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/m/isletme/:slug',
    async () => (await import('./presentation/BusinessProfileScreen')).BusinessProfileScreen,
    ({ params: { slug } }) => ({ slug }),
  ),
  page(
    '/m/isletme/:slug/yorumlar',
    async () => (await import('./presentation/BusinessReviewsScreen')).BusinessReviewsScreen,
    ({ params: { slug } }) => ({ slug }),
  ),
];
