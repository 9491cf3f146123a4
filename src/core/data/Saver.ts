import { StateController } from '../container';
import type { AppContext } from '../router/AppContext';
import { saveErrorText } from '../utils/errorText';
import { showAppSnack, showSaveSuccess } from '../widgets/showAppSnack';
import { bumpDataVersion } from './dataVersion';

export interface SaveOptions<T> {
  /** What to say once it is done. Of the result, where that decides it: none for what was given up half-way. */
  readonly done?: string | ((result: T) => string | undefined);
  /** How a failure is put into words. */
  readonly failed?: (error: unknown) => string;
  /** Says these words on the page itself, in place of the snack bar. */
  readonly onFailed?: (words: string) => void;
  /** Has them said even when the page has gone: for what nobody would look after again. */
  readonly alwaysTellFailure?: boolean;
  /** False for what changes no data, such as signing in: then nothing loads anew. */
  readonly changesData?: boolean;
  /** What follows, if the page is still there. */
  readonly onSaved?: (result: T) => void;
}

/** The writes of one form or button. Its state says whether one is on its way. */
export class Saver extends StateController<boolean> {
  readonly #context: AppContext;

  constructor(context: AppContext) {
    super(false);
    this.#context = context;
  }

  /** False when it failed, or when another write is on its way. */
  readonly save = async <T>(write: () => Promise<T>, options: SaveOptions<T> = {}): Promise<boolean> => {
    const { done, failed = saveErrorText, onFailed, alwaysTellFailure, changesData = true, onSaved } = options;
    const context = this.#context;
    // The button is drawn too late for a second tap in the same frame.
    if (this.state) return false;
    this.state = true;
    try {
      const result = await write();
      if (changesData) bumpDataVersion(context);
      if (context.mounted) {
        const words = typeof done === 'function' ? done(result) : done;
        if (words) showSaveSuccess(context, words);
        onSaved?.(result);
      }
      return true;
    } catch (error) {
      if (context.mounted && onFailed) onFailed(failed(error));
      else if (context.mounted || alwaysTellFailure) showAppSnack(context, failed(error), 'error');
      return false;
    } finally {
      this.state = false;
    }
  };
}
