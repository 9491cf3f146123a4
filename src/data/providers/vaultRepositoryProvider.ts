/*
 * Provides the vault repository by name, returning the API class as the domain interface.
 */
import { provider } from '~/core/container';
import { ApiVaultRepository } from '~/data/api/ApiVaultRepository';
import type { VaultRepository } from '~/domain/repositories/VaultRepository';

export const vaultRepositoryProvider = provider((): VaultRepository => new ApiVaultRepository(), {
  name: 'vaultRepository',
});
