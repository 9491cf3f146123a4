/*
 * Makes what the repository lists for a token available as one provider, with `VaultState.none` as
 * the alternative value.
 */
import { vaultRepositoryProvider } from '~/data/providers/vaultRepositoryProvider';
import { VaultState } from '~/domain/entities/VaultState';
import { customerDataOr } from '../session/customerData';

export const vaultProvider = customerDataOr(
  'vault',
  vaultRepositoryProvider,
  (vault, token) => vault.list(token),
  VaultState.none,
);
