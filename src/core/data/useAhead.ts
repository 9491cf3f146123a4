import { use, useEffect } from 'react';
import { type Provider, SleepContext, useContainer } from '../container';

const NOTHING = () => undefined;

/**
 * For what the parts of a page show that are drawn once its own data has come: asks for it together with that. On a slow
 * line, nobody waits for one reply after the other.
 */
export function useAhead(sources: readonly Provider<unknown>[]): void {
  const container = useContainer();
  const sleep = use(SleepContext);
  // Each time, as they may be others by then. Those that stay load nothing anew.
  useEffect(() => {
    const stops = sources.map((source) => container.listen(source, NOTHING, { select: NOTHING, sleep }));
    return () => {
      for (const stop of stops) stop();
    };
  });
}
