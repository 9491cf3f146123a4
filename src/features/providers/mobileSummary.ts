import { type FutureProvider, family } from '~/core/container';
import type { DateRange } from '~/core/utils/DateRange';
import { mobileSummaryRepositoryProvider } from '~/data/providers/mobileSummaryRepositoryProvider';
import type { MobileSummary } from '~/domain/entities/MobileSummary';
import { openData } from './serverData';

/** The workshop's figures; with a range, its status counts are those of these days. */
export const mobileSummaryProvider: (range?: DateRange) => FutureProvider<MobileSummary | undefined> = family((range) =>
  openData('mobileSummary', mobileSummaryRepositoryProvider, (figures) => figures.summary(range)),
);
