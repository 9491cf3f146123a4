import type { FutureProvider } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import type { SaveOptions } from '~/ui/saving/Saver';
import { useSave } from '~/ui/saving/useSave';

/** Writes what `list` shows, and has that one list load anew, even when the page has gone meanwhile. */
export function useToolSave(list: FutureProvider<unknown>) {
  const { container } = useAppContext();
  const { saving, save } = useSave();
  const saveTool = <T>(write: () => Promise<T>, options?: SaveOptions<T>) => {
    const writeAndReload = async () => {
      const result = await write();
      container.invalidate(list);
      return result;
    };
    return save(writeAndReload, { failed: errorText, changesData: false, ...options });
  };
  return { saving, save: saveTool };
}
