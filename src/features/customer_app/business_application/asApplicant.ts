import type { Container } from '~/core/container';
import { businessApplicationRepositoryProvider } from '~/data/providers/businessApplicationRepositoryProvider';
import type { BusinessApplicationRepository } from '~/domain/repositories/BusinessApplicationRepository';
import { withCustomerToken } from '../session/withCustomerToken';

/** Asks for something in the applicant's name. */
export function asApplicant<T>(
  container: Container,
  ask: (server: BusinessApplicationRepository, token: string) => Promise<T>,
): Promise<T> {
  const server = container.read(businessApplicationRepositoryProvider);
  return withCustomerToken(container, (token) => ask(server, token));
}
