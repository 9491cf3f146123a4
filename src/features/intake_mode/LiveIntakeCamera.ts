import { StateController } from '~/core/container';
import { platform } from '~/platform';
import { type Camera, CameraDeniedError } from '~/platform/camera';

interface IntakeCameraState {
  readonly phase: 'starting' | 'live' | 'denied' | 'failed';
  /** While it is live. */
  readonly camera?: Camera;
}

/** The camera of one guided intake. In the background it is off. */
export class LiveIntakeCamera extends StateController<IntakeCameraState> {
  readonly #stopListening = [
    platform.lifecycle.onHidden(() => this.stop()),
    platform.lifecycle.onResumed(() => {
      // Whoever refused it has to allow it in the phone's settings first.
      if (this.state.phase !== 'denied') void this.start();
    }),
  ];
  /** The start that still counts: another one, or none, once the camera was turned off. */
  #starting: object | undefined;
  #isTaking = false;

  constructor() {
    super({ phase: 'starting' });
  }

  async start(): Promise<void> {
    if (this.#starting || this.state.camera || !this.mounted) return;
    const start = {};
    this.#starting = start;
    this.state = { phase: 'starting' };
    const opened = await this.#open();
    if (this.#starting !== start) {
      opened.camera?.close();
      return;
    }
    this.#starting = undefined;
    this.state = opened;
  }

  stop(): void {
    this.#starting = undefined;
    const { phase, camera } = this.state;
    camera?.close();
    if (phase === 'live') this.state = { phase: 'starting' };
  }

  /** Where the picture lies; none while there is no camera, or while another picture is being taken. */
  async takePicture(): Promise<string | undefined> {
    const { camera } = this.state;
    if (!camera || this.#isTaking) return undefined;
    this.#isTaking = true;
    try {
      return await platform.temporaryFiles.write(await camera.snap());
    } finally {
      this.#isTaking = false;
    }
  }

  override dispose(): void {
    for (const stop of this.#stopListening) stop();
    this.stop();
    super.dispose();
  }

  async #open(): Promise<IntakeCameraState> {
    try {
      const camera = await platform.openCamera({
        onFrame() {},
        onLost: () => {
          if (this.state.camera === camera) this.state = { phase: 'failed' };
        },
      });
      return { phase: 'live', camera };
    } catch (error) {
      return { phase: error instanceof CameraDeniedError ? 'denied' : 'failed' };
    }
  }
}
