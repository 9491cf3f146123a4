import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/quote-requests', async () => (await import('./presentation/QuoteRequestsScreen')).QuoteRequestsScreen),
  page(
    '/quote-requests/engellenenler',
    async () => (await import('./presentation/QuoteCustomerBlocksScreen')).QuoteCustomerBlocksScreen,
  ),
  page(
    '/quote-requests/:id',
    async () => (await import('./presentation/QuoteRequestDetailScreen')).QuoteRequestDetailScreen,
    ({ params }) => ({ requestId: params.id }),
  ),
];
