import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/reviews',
    async () => (await import('./presentation/ReviewsScreen')).ReviewsScreen,
    ({ query: { filtre } }) => ({ opensAwaiting: filtre === 'cevapsiz' }),
  ),
];
