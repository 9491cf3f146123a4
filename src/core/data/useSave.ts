import { useRef, useState } from 'react';
import { useAppContext } from '../router/AppContext';
import { saveErrorText } from '../utils/errorText';
import { showAppSnack, showSaveSuccess } from '../widgets/showAppSnack';
import { bumpDataVersion } from './dataVersion';

interface SaveOptions<T> {
  /** What to say once it is done. */
  readonly done?: string;
  /** How a failure is put into words. */
  readonly failed?: (error: unknown) => string;
  /** False for what changes no data, such as signing in: then nothing loads anew. */
  readonly changesData?: boolean;
  /** What follows, if the page is still there. */
  readonly onSaved?: (result: T) => void;
}

/**
 * How every form and button writes: once, however fast somebody taps; with whatever shows the data loading anew, even
 * when the page has gone meanwhile; and with words for the outcome, as long as there is a page to say them on.
 */
export function useSave() {
  const context = useAppContext();
  const [saving, setSaving] = useState(false);
  // The state is too late for a second tap in the same frame.
  const running = useRef(false);

  async function save<T>(write: () => Promise<T>, options: SaveOptions<T> = {}) {
    const { done, failed = saveErrorText, changesData = true, onSaved } = options;
    if (running.current) return false;
    running.current = true;
    setSaving(true);
    try {
      const result = await write();
      if (changesData) bumpDataVersion(context);
      if (context.mounted) {
        if (done) showSaveSuccess(context, done);
        onSaved?.(result);
      }
      return true;
    } catch (error) {
      if (context.mounted) showAppSnack(context, failed(error), 'error');
      return false;
    } finally {
      running.current = false;
      setSaving(false);
    }
  }
  return { saving, save };
}
