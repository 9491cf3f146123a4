import { StateController } from '~/core/container';
import { platform } from '~/platform';
import { IntakeDraft } from './IntakeDraft';
import type { IntakeDraftStore } from './IntakeDraftStore';

const PAUSE_MS = 800;

/** The draft of the intake that is open. What is typed goes to the phone's store at every pause. */
export class OpenDraft extends StateController<IntakeDraft | undefined> {
  readonly #store: IntakeDraftStore;
  readonly #compose: () => IntakeDraft;
  /** The phone may end an app in the background without a word. */
  readonly #ignoreHiding = platform.lifecycle.onHidden(() => this.#saveWaiting());
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor(store: IntakeDraftStore, compose: () => IntakeDraft) {
    super(undefined);
    this.#store = store;
    this.#compose = compose;
  }

  scheduleSave(): void {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => {
      const draft = this.#compose();
      if (IntakeDraft.hasContent(draft) || draft.customerId) this.keep(draft);
      else this.drop();
    }, PAUSE_MS);
  }

  keep(draft: IntakeDraft): void {
    this.#cancelSave();
    this.state = draft;
    // A phone that can't write can still send.
    this.#store.save(draft).catch(() => {});
  }

  /** Ends the draft; what is typed from now on belongs to a new one. */
  drop(): void {
    this.#cancelSave();
    if (this.state) void this.#store.delete(this.state);
    this.state = undefined;
  }

  override dispose(): void {
    this.#ignoreHiding();
    this.#saveWaiting();
    this.#cancelSave();
    super.dispose();
  }

  #saveWaiting(): void {
    if (this.#timer === undefined) return;
    const draft = this.#compose();
    if (IntakeDraft.hasContent(draft)) this.keep(draft);
  }

  #cancelSave(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
  }
}
