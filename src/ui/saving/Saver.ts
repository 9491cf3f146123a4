import { StateController } from '~/core/container';
import { bumpDataVersion, reloadAfterFailure } from '~/core/data/dataVersion';
import { isCancelled } from '~/core/network/HttpError';
import type { AppContext } from '~/core/router/AppContext';
import type { Snack } from '~/core/router/SnackMessenger';
import { tapHasActed } from '~/core/router/useHastyTaps';
import { saveErrorText } from '~/core/utils/errorText';
import { showAppSnack, showSaveSuccess } from '../showAppSnack';

export interface SaveOptions<T> {
  /** What to say once it is done. Of the result, where that decides it: none for what was given up half-way. */
  readonly done?: string | ((result: T) => string | undefined);
  /** How a failure is put into words. */
  readonly failed?: (error: unknown) => string;
  /** Says these words on the page itself, in place of the snack bar. */
  readonly onFailed?: (words: string) => void;
  /** Tells those who have left the page what has failed; the page's title does when absent. */
  readonly about?: string;
  /** False for what changes no data, such as signing in: then nothing loads anew. */
  readonly changesData?: boolean;
  /**
   * Whether all that is entered on the page is saved with it, as where the fields stand in no form. Of itself, only a
   * form that is submitted is.
   */
  readonly savesPage?: boolean;
  /** What follows, if the page is still there. */
  readonly onSaved?: (result: T) => void;
}

/**
 * The writes of one form or button. Its state says whether one is on its way. Until it has gone well, the page waits
 * with all that was entered there, also when the member leaves it: who opens it again finds it so.
 */
export class Saver extends StateController<boolean> {
  readonly #context: AppContext;
  /** Tells what failed last, until it is tried again. */
  #failure?: Snack;

  constructor(context: AppContext) {
    super(false);
    this.#context = context;
  }

  /** False when it failed, or when another write is on its way. */
  readonly save = async <T>(write: () => Promise<T>, options: SaveOptions<T> = {}): Promise<boolean> => {
    const { done, changesData = true, savesPage = false, onSaved } = options;
    const context = this.#context;
    // The button is drawn too late for a second tap in the same frame.
    if (this.state) return false;
    this.state = true;
    tapHasActed();
    context.place?.unsaved.add(this);
    if (context.messenger.state === this.#failure) context.messenger.hide();
    const saved = context.place?.entries.send(savesPage);
    try {
      const result = await write();
      const { mounted, place, router } = context;
      place?.unsaved.delete(this);
      saved?.();
      router.sweep();
      if (changesData) bumpDataVersion(context);
      // What was done may have taken the button off its page.
      if (mounted || router.shows(place)) {
        const words = typeof done === 'function' ? done(result) : done;
        if (words) showSaveSuccess(context, words);
      }
      if (mounted) onSaved?.(result);
      return true;
    } catch (error) {
      saved?.(error);
      // Whoever refuses may know more than the page shows, and what got no answer may have been done all the same.
      if (changesData) reloadAfterFailure(context);
      this.#tell(error, options);
      return false;
    } finally {
      this.state = false;
    }
  };

  #tell<T>(error: unknown, { failed, onFailed, about }: SaveOptions<T>): void {
    const context = this.#context;
    const { mounted, place, router } = context;
    if (mounted) {
      const words = failed?.(error) ?? saveErrorText(error);
      if (onFailed) onFailed(words);
      else this.#say(words);
    } else if (!isCancelled(error)) {
      const title = place?.title.state;
      const words = failed?.(error) ?? saveErrorText(error, router.hasLeft(place) ? 'o ekranda' : '');
      this.#say([about ?? (title && `${title}:`), words].filter(Boolean).join(' '));
    }
  }

  #say(words: string): void {
    showAppSnack(this.#context, words, 'error');
    this.#failure = this.#context.messenger.state;
  }
}
