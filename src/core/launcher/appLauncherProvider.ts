/*
 * Provides the app launcher, handing it a callback that reads the router only when called.
 */
import { provider } from '~/core/container';
import { routerProvider } from '~/core/router/routerProvider';
import { AppLauncher } from './AppLauncher';

export const appLauncherProvider = provider((ref) => new AppLauncher(ref, () => ref.read(routerProvider)), {
  name: 'appLauncher',
});
