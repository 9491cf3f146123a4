import type { Container } from '~/core/container';
import { useAppContext } from '~/core/router';
import { StateError } from '~/core/utils/errors';
import { useSave } from '~/ui/saving/useSave';

/** For a button that asks where the phone is. `otherwise` is said of a failure that has no words of its own. */
export function useLocate(otherwise: string) {
  const { container, messenger } = useAppContext();
  const { saving: locating, save } = useSave();
  const locate = <T>(find: (container: Container) => Promise<T>, onFound: (found: T) => void) =>
    save(() => find(container), {
      changesData: false,
      failed: (error) => (error instanceof StateError ? error.message : otherwise),
      onFailed: (content) => messenger.show({ content, durationMs: 4_000 }),
      onSaved: onFound,
    });
  return { locating, locate };
}
