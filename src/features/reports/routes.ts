/*
 * Declares the /reports page under the business tab and imports its screen on demand.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  {
    ...page('/reports', async () => (await import('./presentation/ReportsScreen')).ReportsScreen),
    tab: 'business',
  },
];
