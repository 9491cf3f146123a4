import { type FutureProvider, futureProvider, type Provider } from '~/core/container';
import { dataVersionProvider } from './dataVersion';

/** What the server tells whoever asks, with or without a workshop. Loads anew after every write. */
export function openData<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R) => Promise<T>,
): FutureProvider<T> {
  return futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      return load(ref.watch(repository));
    },
    { name },
  );
}
