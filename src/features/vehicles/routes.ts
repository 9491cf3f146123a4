/*
 * Maps the vehicle addresses to their screens, each imported on demand.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

/**
 * The search screen reads `q` just for its first state, so `q` is also its key: another search
 * text then starts a fresh screen.
 */
export const routes: readonly Route[] = [
  {
    ...page(
      '/vehicles',
      async () => (await import('./presentation/VehicleSearchScreen')).VehicleSearchScreen,
      ({ query }) => ({ key: query.q, q: query.q }),
    ),
    tab: 'business',
  },
  page(
    '/vehicles/:id',
    async () => (await import('./presentation/VehicleDetailScreen')).VehicleDetailScreen,
    ({ params }) => ({ id: params.id }),
  ),
  page(
    '/vehicles/:id/edit',
    async () => (await import('./presentation/VehicleFormScreen')).VehicleFormScreen,
    ({ params }) => ({ id: params.id }),
  ),
];
