/*
 * Provides the workshop archive repository, built from the API class in the factory and typed as
 * the domain interface.
 */
import { provider } from '~/core/container';
import { ApiWorkshopArchiveRepository } from '~/data/api/ApiWorkshopArchiveRepository';
import type { WorkshopArchiveRepository } from '~/domain/repositories/WorkshopArchiveRepository';

export const workshopArchiveRepositoryProvider = provider(
  (): WorkshopArchiveRepository => new ApiWorkshopArchiveRepository(),
  { name: 'workshopArchiveRepository' },
);
