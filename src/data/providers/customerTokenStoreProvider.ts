/*
 * Provides the customer token store, typed as the interface and made as
 * `SecureCustomerTokenStore`.
 */
import { provider } from '~/core/container';
import { type CustomerTokenStore, SecureCustomerTokenStore } from '~/data/api/CustomerTokenStore';

export const customerTokenStoreProvider = provider((): CustomerTokenStore => new SecureCustomerTokenStore(), {
  name: 'customerTokenStore',
});
