import type { Container } from '~/core/container';
import { authRepositoryProvider } from '~/data/providers/authRepositoryProvider';
import { authControllerProvider } from './authControllerProvider';

/** For a customer who changes over to the workshop's side. */
export function loginWithAppTicket(container: Container, ticket: string): Promise<boolean> {
  const request = container.read(authRepositoryProvider).loginWithAppTicket(ticket);
  return container.read(authControllerProvider.controller).signIn(request);
}
