import { type FutureProvider, family, futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/features/providers/dataVersion';
import type { MobileSummary } from './MobileSummary';
import { type DateRange, mobileSummaryRepositoryProvider } from './MobileSummaryRepository';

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
