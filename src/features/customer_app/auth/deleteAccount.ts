import type { Container } from '~/core/container';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { withCustomerToken } from '../session/withCustomerToken';

/** Deletes the account of the vehicle owner who is signed in, given the code that was mailed. */
export function deleteAccount(container: Container, code: string, password: string): Promise<void> {
  const session = container.read(customerSessionProvider.controller);
  const request = async (token: string) => {
    const email = session.state.account?.email ?? '';
    await container.read(customerAccountRepositoryProvider).deleteAccount(token, email, code, password);
    await session.accountDeleted(token);
  };
  return withCustomerToken(container, request, { orLocked: true });
}
