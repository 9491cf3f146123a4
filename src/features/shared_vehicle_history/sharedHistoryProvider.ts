import { type FutureProvider, family, futureProvider } from '~/core/container';
import { sharedHistoryRepositoryProvider } from '~/data/providers/sharedHistoryRepositoryProvider';
import type { SharedHistoryRecord } from '~/domain/entities/SharedHistoryRecord';
import { requireBusinessId } from '~/features/providers/requireBusinessId';

/**
 * By plate. What others did does not change with a write here, and the server blocks mass look-ups: it stays as loaded.
 */
export const sharedHistoryProvider: (plate: string) => FutureProvider<SharedHistoryRecord[]> = family((plate) =>
  futureProvider(
    (ref) => (requireBusinessId(ref) && plate ? ref.watch(sharedHistoryRepositoryProvider).searchByPlate(plate) : []),
    { name: 'sharedHistory' },
  ),
);
