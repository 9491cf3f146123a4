/*
 * Provides the customer session repository, joining the domain interface to its API class so that
 * users need only the former.
 */
import { provider } from '~/core/container';
import { ApiCustomerSessionRepository } from '~/data/api/ApiCustomerSessionRepository';
import type { CustomerSessionRepository } from '~/domain/repositories/CustomerSessionRepository';

export const customerSessionRepositoryProvider = provider(
  (): CustomerSessionRepository => new ApiCustomerSessionRepository(),
  { name: 'customerSessionRepository' },
);
