/*
 * Registers `/dashboard` under the business tab, loads its screen on demand and passes on the
 * `uyari` query value.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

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
