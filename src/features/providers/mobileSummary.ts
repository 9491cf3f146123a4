import { type FutureProvider, family, futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import type { DateRange } from '~/core/utils/DateRange';
import { mobileSummaryRepositoryProvider } from '~/data/providers/mobileSummaryRepositoryProvider';
import type { MobileSummary } from '~/domain/entities/MobileSummary';

/** The workshop's figures; with a range, its status counts are those of these days. */
export const mobileSummaryProvider: (range?: DateRange) => FutureProvider<MobileSummary | undefined> = family((range) =>
  futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      return ref.watch(mobileSummaryRepositoryProvider).summary(range);
    },
    { name: 'mobileSummary' },
  ),
);
