import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';
import { pendingCredentials } from './pendingCredentials';

export const routes: readonly Route[] = [
  page('/m/giris', async () => (await import('./presentation/CustomerSignInScreen')).CustomerSignInScreen),
  page('/m/kayit', async () => (await import('./presentation/CustomerRegisterScreen')).CustomerRegisterScreen),
  page(
    '/m/dogrula',
    async () => (await import('./presentation/CustomerVerifyScreen')).CustomerVerifyScreen,
    ({ extra }) => ({ pending: pendingCredentials(extra) }),
  ),
  page('/m/kodla-giris', async () => (await import('./presentation/CustomerCodeLoginScreen')).CustomerCodeLoginScreen),
  page('/m/sifre-sifirla', async () => (await import('./presentation/CustomerResetScreen')).CustomerResetScreen),
  page(
    '/m/hesap/sil',
    async () => (await import('./presentation/CustomerDeleteAccountScreen')).CustomerDeleteAccountScreen,
  ),
];
