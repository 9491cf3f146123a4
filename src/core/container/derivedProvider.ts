import type { FutureProvider } from './Container';
import { futureProvider, type ProviderOptions } from './providers';

/**
 * Worked out of what another one has loaded. Follows also what a write has answered, before that has loaded anew.
 * Whatever loads anew is worked out anew, even when it is the same: the day may be another.
 */
export function derivedProvider<S, T>(
  source: FutureProvider<S>,
  derive: (loaded: S) => Promise<T> | T,
  options?: ProviderOptions,
): FutureProvider<T> {
  return futureProvider((ref) => {
    const coming = ref.watch(source.future);
    if (!ref.watch(source, ({ hasValue }) => hasValue)) return coming.then(derive);
    const failure = ref.watch(source, ({ error, loading }) => (loading ? undefined : error));
    if (failure !== undefined) throw failure;
    return derive(ref.watch(source, ({ value }) => value as S));
  }, options);
}
