import { type FutureProvider, useListen } from '../container';
import { useAppHost } from '../router/AppContext';
import { errorText } from '../utils/errorText';

/** Says so when a reload fails while the earlier data stays on the screen. */
export function useListenReloadError(provider: FutureProvider<unknown>): void {
  const { messenger } = useAppHost();
  useListen(provider, ({ error, hasValue, loading }) => {
    if (error !== undefined && hasValue && !loading) messenger.show({ content: errorText(error), durationMs: 4_000 });
  });
}
