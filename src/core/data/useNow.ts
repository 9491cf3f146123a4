import { useMemo } from 'react';
import { controllerProvider, StateController, useWatch } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { absencesProvider, dataVersionProvider } from './dataVersion';

const REDRAWN_EVERY_MS = 30_000;

/** Read anew every half minute, and whenever records may be newer than it. */
const nowProvider = controllerProvider(
  (ref) => {
    ref.watch(dataVersionProvider);
    ref.watch(absencesProvider);
    const now = new StateController(AppClock.now());
    const ticker = setInterval(() => {
      now.state = AppClock.now();
    }, REDRAWN_EVERY_MS);
    ref.onDispose(() => clearInterval(ticker));
    return now;
  },
  { name: 'now', autoDispose: true },
);

/** For whatever is drawn by the clock, such as "43 dk": drawn anew every half minute while its page is in sight. */
export const useNow = (): Temporal.Instant => useWatch(nowProvider);

/** For what only changes from one day to the next, such as "Yarın": drawn anew no more often than that. */
export function useToday(): Temporal.PlainDate {
  const day = useWatch(nowProvider, IstanbulTime.ymd);
  return useMemo(() => Temporal.PlainDate.from(day), [day]);
}
