/*
 * Passes the still pending join request to the auth controller's signIn, so a refused invite ends
 * as false with its reason in the state.
 */
import type { Container } from '~/core/container';
import { authRepositoryProvider } from '~/data/providers/authRepositoryProvider';
import type { StaffJoin } from '~/domain/repositories/AuthRepository';
import { authControllerProvider } from './authControllerProvider';

export function joinAsStaff(container: Container, person: StaffJoin): Promise<boolean> {
  const request = container.read(authRepositoryProvider).joinWithInvite(person);
  return container.read(authControllerProvider.controller).signIn(request);
}
