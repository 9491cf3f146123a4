/*
 * Ties the two account settings paths to their screens, each imported through a function and not
 * up front.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/m/hesap/ayarlar', async () => (await import('./presentation/CustomerSettingsScreen')).CustomerSettingsScreen),
  page(
    '/m/hesap/e-posta',
    async () => (await import('./presentation/CustomerEmailChangeScreen')).CustomerEmailChangeScreen,
  ),
];
