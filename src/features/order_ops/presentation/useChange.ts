import { bumpDataVersion } from '~/core/data/dataVersion';
import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';

interface ChangeOptions<T> {
  readonly done?: string;
  readonly onSaved?: (result: T) => void;
}

/** Changes what colleagues and customers change as well. Should it fail, the page shows how things stand by now. */
export function useChange() {
  const context = useAppContext();
  const { saving, save } = useSave();
  const change = <T>(write: () => Promise<T>, options?: ChangeOptions<T>) => {
    const attempt = () =>
      write().catch((error) => {
        bumpDataVersion(context);
        throw error;
      });
    void save(attempt, { failed: errorText, ...options });
  };
  return { saving, change };
}
