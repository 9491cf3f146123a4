import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  {
    ...page(
      '/orders',
      async () => (await import('./presentation/ServiceOrdersListScreen')).ServiceOrdersListScreen,
      // Another address begins anew; the same one leaves the user's own choice alone.
      ({ query: { durum, teslim } }) => ({ key: `${durum} ${teslim}`, durum, dueToday: teslim === 'bugun' }),
    ),
    tab: 'business',
  },
  {
    ...page(
      '/orders/new',
      async () => (await import('./presentation/ServiceOrderFormScreen')).ServiceOrderFormScreen,
      ({ query: { vehicleId } }) => ({ key: vehicleId, vehicleId: vehicleId || undefined }),
    ),
    // Of which vehicle, the address says.
    beginsRecord: ({ query: { vehicleId } }) => !vehicleId,
  },
  page(
    '/orders/:id/delivery',
    async () => (await import('./presentation/DeliveryScreen')).DeliveryScreen,
    ({ params }) => ({ id: params.id }),
  ),
  page(
    '/orders/:id',
    async () => (await import('./presentation/ServiceOrderDetailScreen')).ServiceOrderDetailScreen,
    ({ params, query }) => ({ id: params.id, offersTracking: query.takip === '1' }),
  ),
];
