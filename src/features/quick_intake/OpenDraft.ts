import { StateController } from '~/core/container';
import { IntakeDraft } from './IntakeDraft';
import type { IntakeDraftStore } from './IntakeDraftStore';

const PAUSE_MS = 800;

/** The draft of the intake that is open. What is typed goes to the phone's store at every pause. */
export class OpenDraft extends StateController<IntakeDraft | undefined> {
  readonly #store: IntakeDraftStore;
  readonly #compose: () => IntakeDraft;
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

  /** Saves first what still waits to be saved. */
  override dispose(): void {
    const draft = this.#timer === undefined ? undefined : this.#compose();
    if (draft && IntakeDraft.hasContent(draft)) this.keep(draft);
    this.#cancelSave();
    super.dispose();
  }

  #cancelSave(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
  }
}
