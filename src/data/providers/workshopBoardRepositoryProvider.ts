/*
 * Provides the workshop board repository, keeping the API class behind the domain interface that
 * its users are written against.
 */
import { provider } from '~/core/container';
import { ApiWorkshopBoardRepository } from '~/data/api/ApiWorkshopBoardRepository';
import type { WorkshopBoardRepository } from '~/domain/repositories/WorkshopBoardRepository';

export const workshopBoardRepositoryProvider = provider(
  (): WorkshopBoardRepository => new ApiWorkshopBoardRepository(),
  { name: 'workshopBoardRepository' },
);
