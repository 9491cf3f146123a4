import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  {
    ...page('/reports', async () => (await import('./presentation/ReportsScreen')).ReportsScreen),
    tab: 'business',
  },
];
