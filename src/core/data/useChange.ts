import { useAppContext } from '../router/AppContext';
import { errorText } from '../utils/errorText';
import { bumpDataVersion } from './dataVersion';
import type { SaveOptions } from './Saver';
import { useSave } from './useSave';

/** Changes what colleagues and customers change as well. Should it fail, the page shows how things stand by now. */
export function useChange() {
  const context = useAppContext();
  const { saving, save } = useSave();
  const change = <T>(write: () => Promise<T>, options?: SaveOptions<T>) => {
    const attempt = () =>
      write().catch((error) => {
        bumpDataVersion(context);
        throw error;
      });
    void save(attempt, { failed: errorText, ...options });
  };
  return { saving, change };
}
