import { controllerProvider, provider } from '~/core/container';
import { AuthController } from './AuthController';

export const authControllerProvider = controllerProvider((ref) => new AuthController(ref), { name: 'auth' });

export const currentUserProvider = provider((ref) => ref.watch(authControllerProvider, ({ user }) => user), {
  name: 'currentUser',
});

export const currentBusinessProvider = provider(
  (ref) => ref.watch(authControllerProvider, ({ business }) => business),
  { name: 'currentBusiness' },
);
