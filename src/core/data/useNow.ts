import { useWatch } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { absencesProvider } from './dataVersion';

/** For what is drawn of the time alone: drawn anew when somebody comes back to the app, and with each new day. */
export function useNow(): Temporal.Instant {
  useWatch(absencesProvider);
  return AppClock.now();
}
