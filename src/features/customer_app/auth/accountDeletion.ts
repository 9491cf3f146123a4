import type { Container } from '~/core/container';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { deleteAccountOnce } from '~/features/auth/deleteAccountOnce';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { withCustomerToken } from '../session/withCustomerToken';

interface Farewell {
  /** As it was mailed. */
  readonly code: string;
  readonly password: string;
}

/** Deletes the account of the vehicle owner who is signed in. */
export function accountDeletion(container: Container) {
  const accounts = container.read(customerAccountRepositoryProvider);
  const session = container.read(customerSessionProvider.controller);
  let email = '';
  return deleteAccountOnce(
    ({ code, password }: Farewell) => {
      // The session may end before the next attempt.
      email = session.state.account?.email ?? email;
      const request = async (token: string) => {
        await accounts.deleteAccount(token, code, password);
        await session.clear(token);
      };
      return withCustomerToken(container, request, { orLocked: true });
    },
    async ({ password }) => session.signIn(await accounts.login(email, password)),
  );
}
