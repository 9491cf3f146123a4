/*
 * Provides the mobile summary repository, created from the API class and handed out with the type
 * of the domain interface.
 */
import { provider } from '~/core/container';
import { ApiMobileSummaryRepository } from '~/data/api/ApiMobileSummaryRepository';
import type { MobileSummaryRepository } from '~/domain/repositories/MobileSummaryRepository';

export const mobileSummaryRepositoryProvider = provider(
  (): MobileSummaryRepository => new ApiMobileSummaryRepository(),
  {
    name: 'mobileSummaryRepository',
  },
);
