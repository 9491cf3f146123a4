/*
 * Provides the customer repository by name, with the domain interface as its type and the API
 * class inside.
 */
import { provider } from '~/core/container';
import { ApiCustomerRepository } from '~/data/api/ApiCustomerRepository';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';

export const customerRepositoryProvider = provider((): CustomerRepository => new ApiCustomerRepository(), {
  name: 'customerRepository',
});
