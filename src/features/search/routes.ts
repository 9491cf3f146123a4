import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page(
    '/search',
    async () => (await import('./presentation/GlobalSearchScreen')).GlobalSearchScreen,
    ({ query }) => ({ q: query.q }),
  ),
];
