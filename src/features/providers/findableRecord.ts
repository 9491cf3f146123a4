import { type FutureProvider, family, futureProvider, type Provider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';

/**
 * A record that may be missing, by its id. Whatever fails while there is nothing to show yet counts as "not there"; a
 * record on the screen goes only when the server says that it is gone, and stays beside the error of a failed reload.
 */
export function findableRecord<R, T>(
  name: string,
  repository: Provider<R>,
  find: (repository: R, id: string) => Promise<T | undefined>,
): (id: string) => FutureProvider<T | undefined> {
  return family((id: string) => {
    const record: FutureProvider<T | undefined> = futureProvider(
      async (ref) => {
        ref.watch(dataVersionProvider);
        try {
          return await find(ref.watch(repository), id);
        } catch (error) {
          if (ref.mounted && ref.read(record).value !== undefined) throw error;
          return undefined;
        }
      },
      { name },
    );
    return record;
  });
}
