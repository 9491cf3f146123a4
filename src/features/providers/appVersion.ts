import { futureProvider } from '~/core/container';
import { platform } from '~/platform';

/** Such as "1.4.2". */
export const appVersionProvider = futureProvider(async () => (await platform.packageInfo()).version, {
  name: 'appVersion',
});
