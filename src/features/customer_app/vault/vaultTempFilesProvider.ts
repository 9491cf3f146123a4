import { provider } from '~/core/container';
import { VaultTempFiles } from './VaultTempFiles';

/** One for the whole app: it knows which copies are in use. */
export const vaultTempFilesProvider = provider(() => new VaultTempFiles(), { name: 'vaultTempFiles' });
