import { page } from '~/core/router/page';
import type { Route, RouteState } from '~/core/router/routes';

const textOf = ({ extra }: RouteState) => (typeof extra === 'string' ? extra : undefined);

const login: Route = {
  ...page('/login', async () => (await import('./presentation/LoginScreen')).LoginScreen),
  entrance: true,
};
// Most people who have to wait for the start end up here.
login.preload?.();

export const routes: readonly Route[] = [
  login,
  page('/join', async () => (await import('./presentation/JoinBusinessScreen')).JoinBusinessScreen),
  page(
    '/forgot-password',
    async () => (await import('./presentation/ForgotPasswordScreen')).ForgotPasswordScreen,
    (state) => ({ initialLogin: textOf(state) }),
  ),
  page(
    '/reset-password',
    async () => (await import('./presentation/ResetPasswordScreen')).ResetPasswordScreen,
    (state) => ({ initialEmail: textOf(state) }),
  ),
];
