/*
 * Ties each address of signing in to its screen; the login screen is part of the initial code,
 * while the others are fetched by a dynamic import.
 */
import { createElement } from 'react';
import type { Route, RouteState } from '~/core/router/routes';
import { page } from '~/ui/router/page';
import { LoginScreen } from './presentation/LoginScreen';

/**
 * A route state can carry an extra of another type; only a string becomes the initial login or
 * e-mail, else the screen gets undefined.
 */
const textOf = ({ extra }: RouteState) => (typeof extra === 'string' ? extra : undefined);

export const routes: readonly Route[] = [
  // It comes with the start: most people who have to wait for that end up here.
  { path: '/login', build: () => createElement(LoginScreen), entrance: true },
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
