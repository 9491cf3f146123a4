import { StateController } from '~/core/container';
import type { Rect, Size } from '~/core/utils/Rect';
import type { Camera } from '~/platform/camera';
import { PlateAutoZoom } from './PlateAutoZoom';

const HIGHEST = 8;
const CLOSE_RANGE = 1.8;
const RAMP_STEPS = 5;
const RAMP_STEP_MS = 50;

interface ZoomState {
  readonly current: number;
  readonly min: number;
  readonly max: number;
}

/** The zoom of the scanner's camera: follows the plate until the user takes over. */
export class ScannerZoom extends StateController<ZoomState> {
  readonly #auto = new PlateAutoZoom();
  #camera: Camera | undefined;
  #ramp: ReturnType<typeof setInterval> | undefined;

  constructor() {
    super({ current: 1, min: 1, max: 1 });
  }

  /** Where a scan begins: not zoomed, as far as the camera can. */
  get baseline(): number {
    return Math.max(1, this.state.min);
  }

  /** Takes over a camera that was just turned on, or lets go of it. */
  attach(camera: Camera | undefined): void {
    clearInterval(this.#ramp);
    this.#camera = camera;
    if (camera) this.state = { current: 1, ...camera.zoomRange };
  }

  /** For a new scan: from close by it starts a little nearer, and what is nearer already stays. */
  restart(closeRange: boolean): void {
    clearInterval(this.#ramp);
    this.#auto.reset();
    this.#set(closeRange ? Math.max(CLOSE_RANGE, this.state.current) : this.baseline);
  }

  /** Moves towards a plate that is too small to read, and back once it is gone. */
  follow(plate: Rect | undefined, image: Size): void {
    const target = this.#auto.decide(plate, image, performance.now(), this.state);
    if (target !== undefined) this.#rampTo(target);
  }

  /** The user's own choice, which the scanner never overrules. */
  choose(level: number): void {
    this.#auto.userOverride();
    clearInterval(this.#ramp);
    this.#set(level);
  }

  /** Stays where it is. */
  hold(): void {
    clearInterval(this.#ramp);
  }

  override dispose(): void {
    this.attach(undefined);
    super.dispose();
  }

  #rampTo(target: number): void {
    clearInterval(this.#ramp);
    const from = this.state.current;
    let step = 0;
    this.#ramp = setInterval(() => {
      step++;
      this.#set(from + ((target - from) * step) / RAMP_STEPS);
      if (step === RAMP_STEPS) clearInterval(this.#ramp);
    }, RAMP_STEP_MS);
  }

  #set(level: number): void {
    const { min, max } = this.state;
    const current = Math.max(min, Math.min(level, max, HIGHEST));
    this.state = { min, max, current };
    // A camera that refuses stays usable.
    this.#camera?.setZoom(current).catch(() => {});
  }
}
