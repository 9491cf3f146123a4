import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/notifications', async () => (await import('./presentation/NotificationInboxScreen')).NotificationInboxScreen),
  page(
    '/orders/:id/notify',
    async () => (await import('./presentation/NotificationScreen')).NotificationScreen,
    ({ params, query }) => ({ id: params.id, template: query.template }),
  ),
];
