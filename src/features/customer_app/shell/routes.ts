/*
 * Registers the account page under the customer tab, importing its screen only when the loader
 * runs.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  {
    ...page('/m/hesap', async () => (await import('./presentation/CustomerAccountScreen')).CustomerAccountScreen),
    tab: 'customer',
  },
];
