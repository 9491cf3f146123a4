/*
 * Tells the server that the signed-in owner accepts the new legal texts, then lifts the mark
 * locally and reads the account again; without a token it does nothing.
 */
import type { Container } from '~/core/container';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { customerSessionProvider } from './customerSessionProvider';

export async function acceptTerms(container: Container): Promise<void> {
  const session = container.read(customerSessionProvider.controller);
  const { token } = session;
  if (!token) return;
  await container.read(customerAccountRepositoryProvider).acceptTerms(token);
  // Somebody else may have signed in during the request, and their own pending texts must stay
  // marked.
  if (token !== session.token) return;
  // Holds also when the account can't be read again.
  session.state = { ...session.state, legalPending: false };
  await session.refresh();
}
