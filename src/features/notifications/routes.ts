/*
 * Ties two paths to pages that are imported on demand; the notify page takes its id from the path
 * and its template from the query.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/notifications', async () => (await import('./presentation/NotificationInboxScreen')).NotificationInboxScreen),
  page(
    '/orders/:id/notify',
    async () => (await import('./presentation/NotificationScreen')).NotificationScreen,
    ({ params, query }) => ({ id: params.id, template: query.template }),
  ),
];
