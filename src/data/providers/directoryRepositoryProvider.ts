/*
 * Provides the directory repository; the API class is named here and the interface is what users
 * get.
 */
import { provider } from '~/core/container';
import { ApiDirectoryRepository } from '~/data/api/ApiDirectoryRepository';
import type { DirectoryRepository } from '~/domain/repositories/DirectoryRepository';

export const directoryRepositoryProvider = provider((): DirectoryRepository => new ApiDirectoryRepository(), {
  name: 'directoryRepository',
});
