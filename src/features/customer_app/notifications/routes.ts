/*
 * Lists the inbox and the review invite as pages whose screens are imported on demand; the invite
 * gets `yol` from the query.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/m/bildirimler',
    async () => (await import('./presentation/CustomerNotificationsScreen')).CustomerNotificationsScreen,
  ),
  page(
    '/m/yorum-davet',
    async () => (await import('./presentation/ReviewInviteScreen')).ReviewInviteScreen,
    ({ query }) => ({ yol: query.yol }),
  ),
];
