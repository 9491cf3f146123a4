import { family, futureProvider } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { workshopBoardRepositoryProvider } from '~/data/providers/workshopBoardRepositoryProvider';
import type { BoardPayload } from '~/domain/entities/BoardPayload';
import type { BoardMode } from '~/domain/enums/BoardMode';

export interface ReadBoard {
  readonly payload: BoardPayload;
  /** When the server last said that this is how things stand. */
  readonly readAt: Temporal.Instant;
}

/** A workshop's board. It is not read anew with the other data, but again and again by whoever shows it. */
export const boardProvider = family(({ businessId, mode }: { businessId: string; mode: BoardMode }) =>
  futureProvider(
    async (ref): Promise<ReadBoard> => {
      const payload = await ref.watch(workshopBoardRepositoryProvider).fetch(mode, businessId);
      return { payload, readAt: AppClock.now() };
    },
    { name: 'board' },
  ),
);
