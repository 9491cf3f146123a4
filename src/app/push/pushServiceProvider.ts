/*
 * Builds the push service and connects it to the sessions, the server and the sound setting. Each
 * side of the app becomes an account whose functions read the current state when called, so a
 * sign-in needs no new service. Registrations wait for owed farewells; removals go out directly.
 */
import { appLauncherProvider } from '~/app/launcher/appLauncherProvider';
import { provider, type Ref } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { sayOwedFarewells } from '~/data/api/farewells';
import { customerNotificationRepositoryProvider } from '~/data/providers/customerNotificationRepositoryProvider';
import { deviceTokenApiProvider } from '~/data/providers/deviceTokenApiProvider';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { soundPrefProvider } from '~/platform/soundPrefProvider';
import { mayAskPermission } from './mayAskPermission';
import type { PushAccount } from './PushRegistrar';
import { PushService } from './PushService';

/** Who has left comes first, or the phone would be taken off the list again. */
const afterFarewells = async <T>(register: () => Promise<T>): Promise<T> => {
  // Should this fail, nothing is registered, and the registrar doesn't take the token for known.
  await sayOwedFarewells();
  return register();
};

const staff = (ref: Ref): PushAccount => ({
  owner: () => AuthState.memberOf(ref.read(authControllerProvider)),
  register: (token) => afterFarewells(() => ref.read(deviceTokenApiProvider).register(token)),
  unregister: (token) => ref.read(deviceTokenApiProvider).unregister(token),
});

/** Goes by the session's token: the next vehicle owner on the same phone has another. */
const customer = (ref: Ref): PushAccount => ({
  owner: () => {
    const { state, token } = ref.read(customerSessionProvider.controller);
    return state.account && token;
  },
  register: (token, owner) =>
    afterFarewells(() => ref.read(customerNotificationRepositoryProvider).registerDevice(owner, token)),
  // The owner is the session token remembered at registration, so the removal names that session
  // even if another has begun.
  unregister: (token, owner) => ref.read(customerNotificationRepositoryProvider).unregisterDevice(owner, token),
});

export const pushServiceProvider = provider(
  (ref) => {
    // Nothing is watched here: a rebuilt service would know no registrations and do nothing until
    // its own `init`.
    const service = new PushService({
      staff: staff(ref),
      customer: customer(ref),
      mayAskPermission: () => mayAskPermission(ref),
      soundEnabled: () => ref.read(soundPrefProvider),
      onNews: () => bumpDataVersionRef(ref),
      openRoute: (route) => ref.read(appLauncherProvider).open(route),
    });
    // `init` passes on the setting only once, so later changes reach the phone through this.
    ref.listen(soundPrefProvider, service.applyForegroundSound);
    ref.onDispose(() => service.dispose());
    return service;
  },
  { name: 'pushService' },
);
