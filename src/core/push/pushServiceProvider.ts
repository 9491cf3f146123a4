import { DioClient } from '~/data/api/DioClient';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { bumpDataVersionRef } from '~/features/providers/dataVersion';
import { provider, type Ref } from '../container';
import { appLauncherProvider } from '../launcher/appLauncherProvider';
import { type PushAccount, PushService } from './PushService';
import { soundPrefProvider } from './soundPrefProvider';

const staff = (ref: Ref): PushAccount => ({
  isSignedIn: () => AuthState.isSignedIn(ref.read(authControllerProvider)),
  register: (token) => DioClient.instance.dio.post('/device-tokens', { token, platform: 'android' }),
  unregister: (token) => DioClient.instance.dio.delete('/device-tokens', { data: { token } }),
});

export const pushServiceProvider = provider(
  (ref) =>
    new PushService({
      staff: staff(ref),
      soundEnabled: () => ref.read(soundPrefProvider),
      onNews: () => bumpDataVersionRef(ref),
      openRoute: (route) => ref.read(appLauncherProvider).open(route),
    }),
  { name: 'pushService' },
);
