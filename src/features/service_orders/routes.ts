import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page(
    '/orders/:id',
    async () => (await import('./presentation/ServiceOrderDetailScreen')).ServiceOrderDetailScreen,
    ({ params, query }) => ({ id: params.id, offersTracking: query.takip === '1' }),
  ),
];
