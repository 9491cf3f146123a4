import { appLauncherProvider } from '~/app/launcher/appLauncherProvider';
import { provider, type Ref } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { type PushAccount, PushService } from '~/core/push/PushService';
import { soundPrefProvider } from '~/core/push/soundPrefProvider';
import { DioClient } from '~/data/api/DioClient';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';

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
