import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/search',
    async () => (await import('./presentation/GlobalSearchScreen')).GlobalSearchScreen,
    ({ query }) => ({ q: query.q }),
  ),
];
