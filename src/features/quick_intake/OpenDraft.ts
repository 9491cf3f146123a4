import { StateController } from '~/core/container';
import { platform } from '~/platform';
import { IntakeDraft } from './IntakeDraft';
import type { Intakes } from './intakesProvider';

const PAUSE_MS = 800;

/** The draft of the intake that a page shows. What is typed is kept at every pause. */
export class OpenDraft extends StateController<IntakeDraft | undefined> {
  readonly #intakes: Intakes;
  readonly #compose: () => IntakeDraft;
  /** The phone may end an app in the background without a word. */
  readonly #ignoreHiding = platform.lifecycle.onHidden(() => this.saveWaiting());
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor(intakes: Intakes, compose: () => IntakeDraft) {
    super(undefined);
    this.#intakes = intakes;
    this.#compose = compose;
  }

  scheduleSave(): void {
    clearTimeout(this.#timer);
    if (!this.mounted) return;
    this.#timer = setTimeout(() => this.save(), PAUSE_MS);
  }

  /** Keeps it as it stands, unless nothing of it is worth that. */
  save(): void {
    const draft = this.#compose();
    if (IntakeDraft.hasContent(draft) || draft.customerId) this.keep(draft);
    else this.drop();
  }

  keep(draft: IntakeDraft): void {
    this.#cancelSave();
    this.state = draft;
    void this.#intakes.keep(draft);
  }

  /** Ends the draft; what is typed from now on belongs to a new one. */
  drop(): void {
    this.#cancelSave();
    const draft = this.state;
    this.state = undefined;
    if (draft) this.#intakes.drop(draft);
  }

  /** Leaves the draft as it is, for another one or none yet. */
  turnTo(draft: IntakeDraft | undefined): void {
    this.saveWaiting();
    this.#cancelSave();
    this.state = draft;
  }

  override dispose(): void {
    this.#ignoreHiding();
    this.saveWaiting();
    this.#cancelSave();
    super.dispose();
  }

  /** Does not wait for the pause. */
  saveWaiting(): void {
    if (this.#timer === undefined) return;
    const draft = this.#compose();
    if (IntakeDraft.hasContent(draft)) this.keep(draft);
  }

  #cancelSave(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
  }
}
