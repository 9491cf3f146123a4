import { type FutureProvider, family, futureProvider, type Provider } from '~/core/container';
import { StateError } from '~/core/utils/errors';

/**
 * A record for the form that changes it, by its id. Asked for afresh by each form, so that a save does not undo what
 * others changed since; then it stays as it is. `missing` says that there is none.
 */
export function editedRecord<R, T>(
  name: string,
  repository: Provider<R>,
  find: (repository: R, id: string) => Promise<T | undefined>,
  missing: string,
): (id: string) => FutureProvider<T> {
  return family((id: string) =>
    futureProvider(
      async (ref) => {
        const record = await find(ref.read(repository), id);
        if (!record) throw new StateError(missing);
        return record;
      },
      { name },
    ),
  );
}
