/*
 * Provides the board visibility repository; the factory picks the API class, while the declared
 * type is the domain interface.
 */
import { provider } from '~/core/container';
import { ApiBoardVisibilityRepository } from '~/data/api/ApiBoardVisibilityRepository';
import type { BoardVisibilityRepository } from '~/domain/repositories/BoardVisibilityRepository';

export const boardVisibilityRepositoryProvider = provider(
  (): BoardVisibilityRepository => new ApiBoardVisibilityRepository(),
  { name: 'boardVisibilityRepository' },
);
