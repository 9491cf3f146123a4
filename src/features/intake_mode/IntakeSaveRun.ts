import { StateController } from '~/core/container';
import { PhotosLeftError } from './attemptSave';
import type { GuidedIntake } from './GuidedIntake';
import type { GuidedIntakes } from './guidedIntakesProvider';

type SaveStage = 'uploading' | 'photosFailed' | 'submitting' | 'failed';

interface IntakeSaveState {
  readonly isSaved: boolean;
  /** Why the last attempt ended. */
  readonly failure?: unknown;
}

/**
 * Saves an intake for as many attempts as the user wants, beginning with one that is on its way already. Once nobody
 * watches any more, the last one goes on alone.
 */
export class IntakeSaveRun extends StateController<IntakeSaveState> {
  readonly intakes: GuidedIntakes;
  readonly #intake: GuidedIntake;
  #isRunning = false;
  /** Ends the latest attempt. */
  #calledOff = new AbortController();

  constructor(intakes: GuidedIntakes, intake: GuidedIntake) {
    super({ isSaved: false });
    this.intakes = intakes;
    this.#intake = intake;
    void this.attempt();
  }

  get session() {
    return this.#intake.session;
  }

  get stage(): SaveStage {
    const { failure } = this.state;
    if (failure) return failure instanceof PhotosLeftError ? 'photosFailed' : 'failed';
    return this.intakes.find(this.#intake.uuid)?.attempt?.isSubmitting ? 'submitting' : 'uploading';
  }

  async attempt({ withoutPhotos = false } = {}): Promise<void> {
    if (this.#isRunning) return;
    this.#isRunning = true;
    const calledOff = new AbortController();
    this.#calledOff = calledOff;
    const intake = { ...this.#intake, attempt: { calledOff, withoutPhotos } };
    const running = this.intakes.find(intake.uuid);
    this.state = { isSaved: false };
    try {
      // One that was called off still waits for the photos that were on their way.
      if (running?.sending && running.attempt?.calledOff.signal.aborted)
        await this.intakes.send(running).catch(() => {});
      calledOff.signal.throwIfAborted();
      await this.intakes.send(intake, this);
      this.state = { isSaved: true };
    } catch (failure) {
      this.state = { isSaved: false, failure };
    }
    this.#isRunning = false;
  }

  /** Leaves the rest for another time. Too late once the checklist is being written. */
  cancel(): boolean {
    if (this.stage === 'submitting') return false;
    this.#calledOff.abort();
    // The attempt may have joined one that was on its way.
    this.intakes.find(this.#intake.uuid)?.attempt?.calledOff.abort();
    return true;
  }
}
