import { SplashScreen } from '~/features/auth/presentation/SplashScreen';
import { lazyScreen } from '../lazyScreen';
import type { Route, RouteState } from '../routes';

const LoginScreen = lazyScreen(() => import('~/features/auth/presentation/LoginScreen'), 'LoginScreen');
const JoinBusinessScreen = lazyScreen(
  () => import('~/features/auth/presentation/JoinBusinessScreen'),
  'JoinBusinessScreen',
);
const ForgotPasswordScreen = lazyScreen(
  () => import('~/features/auth/presentation/ForgotPasswordScreen'),
  'ForgotPasswordScreen',
);
const ResetPasswordScreen = lazyScreen(
  () => import('~/features/auth/presentation/ResetPasswordScreen'),
  'ResetPasswordScreen',
);
const LegalGateScreen = lazyScreen(() => import('~/features/legal/presentation/LegalGateScreen'), 'LegalGateScreen');

// Most people who have to wait for the start end up here.
LoginScreen.preload();

const textOf = ({ extra }: RouteState) => (typeof extra === 'string' ? extra : undefined);

/** Start, sign-in and the legal gate. */
export const entrance: readonly Route[] = [
  { path: '/splash', build: () => <SplashScreen />, entrance: true },
  { path: '/login', build: () => <LoginScreen />, entrance: true },
  { path: '/join', build: () => <JoinBusinessScreen /> },
  { path: '/forgot-password', build: (state) => <ForgotPasswordScreen initialLogin={textOf(state)} /> },
  { path: '/reset-password', build: (state) => <ResetPasswordScreen initialEmail={textOf(state)} /> },
  { path: '/legal', build: () => <LegalGateScreen />, entrance: true },
];
