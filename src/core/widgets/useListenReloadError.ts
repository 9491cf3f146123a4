import { use } from 'react';
import { type AsyncValue, type FutureProvider, SleepContext, useListen } from '../container';
import { useAppHost } from '../router/AppContext';
import { errorText } from '../utils/errorText';

/**
 * Says so when a reload fails while the earlier data stays on the screen. Nobody has asked for it, so it never takes the
 * place of another message.
 */
export function useListenReloadError(provider: FutureProvider<unknown>): void {
  const { messenger } = useAppHost();
  const sleep = use(SleepContext);
  const announce = ({ error, hasValue, loading }: AsyncValue<unknown>) => {
    if (error === undefined || !hasValue || loading || messenger.state) return;
    messenger.show({ content: errorText(error), durationMs: 4_000 });
  };
  useListen(provider, announce, { sleep });
}
