import { errorText } from '~/core/utils/errorText';
import type { SaveOptions } from './Saver';
import { useSave } from './useSave';

/** For a button that changes something at once, with nothing typed that a failure would have to speak of. */
export function useChange() {
  const { saving, save } = useSave();
  const change = <T>(write: () => Promise<T>, options?: SaveOptions<T>) =>
    save(write, { failed: errorText, ...options });
  return { saving, change };
}
