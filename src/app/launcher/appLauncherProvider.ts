import { routerProvider } from '~/app/router/routerProvider';
import { provider } from '~/core/container';
import { AppLauncher } from './AppLauncher';

export const appLauncherProvider = provider((ref) => new AppLauncher(ref, ref.read(routerProvider)), {
  name: 'appLauncher',
});
