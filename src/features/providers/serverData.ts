import { type FutureProvider, family, futureProvider, type Provider } from '~/core/container';
import { dataVersionProvider, requireBusinessId } from './dataVersion';

/** What the server knows of one record, by its id. Loads anew after every write. */
export function recordData<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R, id: string) => Promise<T>,
): (id: string) => FutureProvider<T> {
  return family((id: string) =>
    futureProvider(
      (ref) => {
        ref.watch(dataVersionProvider);
        return load(ref.watch(repository), id);
      },
      { name },
    ),
  );
}

/** What the server knows of the signed-in workshop; without one, `none` and no request. Loads anew after every write. */
export function workshopData<R, T>(
  name: string,
  repository: Provider<R>,
  load: (repository: R) => Promise<T>,
  none: NoInfer<T>,
): FutureProvider<T> {
  return futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      return requireBusinessId(ref) ? load(ref.watch(repository)) : none;
    },
    { name },
  );
}
