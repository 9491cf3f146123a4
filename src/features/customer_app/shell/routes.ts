import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  {
    ...page('/m/hesap', async () => (await import('./presentation/CustomerAccountScreen')).CustomerAccountScreen),
    tab: 'customer',
  },
];
