/*
 * Provides the shared history repository, where the factory's return type hides the API class
 * behind the domain interface.
 */
import { provider } from '~/core/container';
import { ApiSharedHistoryRepository } from '~/data/api/ApiSharedHistoryRepository';
import type { SharedHistoryRepository } from '~/domain/repositories/SharedHistoryRepository';

export const sharedHistoryRepositoryProvider = provider(
  (): SharedHistoryRepository => new ApiSharedHistoryRepository(),
  {
    name: 'sharedHistoryRepository',
  },
);
