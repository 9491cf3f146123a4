/*
 * Gathers the session, the app mode and the legal gate into one value for the guards, computed
 * anew when one of them changes.
 */
import { provider } from '~/core/container';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { customerModeEnabledProvider } from '~/features/customer_app/app_mode/customerModeEnabledProvider';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import type { Guarded } from './redirect';

/** What the guards know right now. Whoever it concerns asks them again when it changes. */
export const guardedProvider = provider(
  (ref): Guarded => {
    const { initializing, user, business } = ref.watch(authControllerProvider);
    const customerModeEnabled = ref.watch(customerModeEnabledProvider);
    const { ready, mode } = ref.watch(appModeProvider);
    // The mode holds up the start only where customer mode is enabled; otherwise `ready` may stay
    // false and `initializing` alone decides.
    const starting = initializing || (customerModeEnabled && !ready);
    const legalClear = ref.watch(legalGateProvider).status === 'clear';
    return { starting, user, business, customerModeEnabled, mode, legalClear };
  },
  { name: 'guarded' },
);
