/*
 * Provides the customer account repository; another implementation of the interface could be put
 * in here without changing its type.
 */
import { provider } from '~/core/container';
import { ApiCustomerAccountRepository } from '~/data/api/ApiCustomerAccountRepository';
import type { CustomerAccountRepository } from '~/domain/repositories/CustomerAccountRepository';

export const customerAccountRepositoryProvider = provider(
  (): CustomerAccountRepository => new ApiCustomerAccountRepository(),
  { name: 'customerAccountRepository' },
);
