import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/settings/templates',
    async () => (await import('./presentation/TemplatesScreen')).TemplatesScreen,
    ({ query: { cevap } }) => ({ cevap }),
  ),
  page('/settings/work-prices', async () => (await import('./presentation/WorkPricesScreen')).WorkPricesScreen),
];
