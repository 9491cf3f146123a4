import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page(
    '/reviews',
    async () => (await import('./presentation/ReviewsScreen')).ReviewsScreen,
    ({ query: { filtre } }) => ({ opensAwaiting: filtre === 'cevapsiz' }),
  ),
];
