import type { Container } from '~/core/container';
import { authRepositoryProvider } from '~/data/providers/authRepositoryProvider';
import { authControllerProvider } from './authControllerProvider';

/** Gives the server's parting words. A refusal is thrown and changes nothing. */
export async function deleteAccount(container: Container, password: string): Promise<string | undefined> {
  const auth = container.read(authControllerProvider.controller);
  const { email, phone } = auth.state.user ?? {};
  const message = await container.read(authRepositoryProvider).deleteAccount(password, email || phone || '');
  auth.accountDeleted();
  return message;
}
