import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  {
    ...page(
      '/dashboard',
      async () => (await import('./presentation/DashboardScreen')).DashboardScreen,
      ({ query }) => ({ uyari: query.uyari }),
    ),
    tab: 'business',
  },
];
