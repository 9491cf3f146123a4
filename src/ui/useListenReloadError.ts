import { use } from 'react';
import { type AsyncValue, type FutureProvider, SleepContext, useContainer, useListen } from '~/core/container';
import { isReloadAfterFailure } from '~/core/data/dataVersion';
import { isConnectionError } from '~/core/network/HttpError';
import { useAppHost } from '~/core/router/AppContext';
import { errorText } from '~/core/utils/errorText';

/**
 * Says so when a reload fails while the earlier data stays on the screen. Nobody has asked for it, so it never takes
 * the place of another message.
 */
export function useListenReloadError(provider: FutureProvider<unknown>): void {
  const { messenger } = useAppHost();
  const container = useContainer();
  const sleep = use(SleepContext);
  const announce = ({ error, hasValue, loading }: AsyncValue<unknown>) => {
    if (error === undefined || !hasValue || loading || messenger.state) return;
    if (isConnectionError(error) && isReloadAfterFailure(container)) return;
    messenger.show({ content: errorText(error), durationMs: 4_000 });
  };
  useListen(provider, announce, { sleep });
}
