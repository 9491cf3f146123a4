import { controllerProvider, provider } from '~/core/container';
import { AuthController } from './AuthController';
import { AuthState } from './AuthState';

export const authControllerProvider = controllerProvider((ref) => new AuthController(ref), { name: 'auth' });

export const currentUserProvider = provider((ref) => ref.watch(authControllerProvider, ({ user }) => user), {
  name: 'currentUser',
});

export const currentBusinessProvider = provider(
  (ref) => ref.watch(authControllerProvider, ({ business }) => business),
  { name: 'currentBusiness' },
);

/**
 * Whose work the app holds: also while he has to sign in again, since his session ran out. A value that belongs to the
 * member watches this, and so begins anew for the next one.
 */
export const memberProvider = provider(
  (ref) => ref.watch(authControllerProvider, (state) => AuthState.memberOf(state) ?? state.expired),
  { name: 'member' },
);
