import { provider } from '~/core/container';
import { ApiMobileSummaryRepository, type MobileSummaryRepository } from '~/data/api/ApiMobileSummaryRepository';

export const mobileSummaryRepositoryProvider = provider(
  (): MobileSummaryRepository => new ApiMobileSummaryRepository(),
  {
    name: 'mobileSummaryRepository',
  },
);
