import { Rect, type Size } from '~/core/utils/Rect';

const COOL_DOWN_MS = 1_500;
const GONE_MS = 3_000;
const READABLE_WIDTH = 0.25;
const WANTED_WIDTH = 0.45;
const FRAME_USED = 0.84;
const LARGEST_STEP = 2;
const SMALLEST_CHANGE = 0.15;
const HIGHEST = 4;
const SMALL_FRAMES = 2;

interface CameraZoom {
  readonly max: number;
  readonly min: number;
  readonly current: number;
}

/** Zooms in on a plate that is too small to read, and back out once it is gone. */
export class PlateAutoZoom {
  #disabled = false;
  #smallFrames = 0;
  #lastChange: number | undefined;
  #lastSeen: number | undefined;
  #baseline: number | undefined;

  /** Whether the user has taken over. */
  get disabled(): boolean {
    return this.#disabled;
  }

  /** The zoom to move to after this frame, if any. `now` is in milliseconds, of a clock that only runs forward. */
  decide(box: Rect | undefined, image: Size, now: number, zoom: CameraZoom): number | undefined {
    if (this.#disabled || image.width <= 0 || image.height <= 0) return undefined;
    const target = box && !Rect.isEmpty(box) ? this.#zoomIn(box, image, now, zoom) : this.#zoomOut(now, zoom);
    if (target !== undefined) this.#lastChange = now;
    return target;
  }

  /** How much closer the plate could be without leaving the middle of the frame. */
  factorFor(box: Rect, image: Size): number {
    const width = Rect.width(box);
    if (width <= 0 || image.width <= 0 || image.height <= 0) return 1;
    const [x, y] = [image.width / 2, image.height / 2];
    const factor = Math.min(
      (image.width * WANTED_WIDTH) / width,
      (x * FRAME_USED) / Math.max(Math.abs(box.left - x), Math.abs(box.right - x)),
      (y * FRAME_USED) / Math.max(Math.abs(box.top - y), Math.abs(box.bottom - y)),
      LARGEST_STEP,
    );
    return Math.max(1, factor);
  }

  userOverride(): void {
    this.#disabled = true;
    this.#baseline = undefined;
  }

  /** For a new scan. Once the user has taken over, it stays that way. */
  reset(): void {
    this.#smallFrames = 0;
    this.#lastChange = undefined;
    this.#lastSeen = undefined;
    this.#baseline = undefined;
  }

  #zoomIn(box: Rect, image: Size, now: number, { max, min, current }: CameraZoom): number | undefined {
    this.#lastSeen = now;
    const readable = Rect.width(box) >= image.width * READABLE_WIDTH;
    this.#smallFrames = readable ? 0 : this.#smallFrames + 1;
    if (this.#smallFrames < SMALL_FRAMES || this.#coolingDown(now)) return undefined;

    const highest = Math.max(min, Math.min(max, HIGHEST));
    const target = Math.min(highest, Math.max(min, current * this.factorFor(box, image)));
    if (target - current < SMALLEST_CHANGE) return undefined;
    this.#baseline ??= current;
    this.#smallFrames = 0;
    return target;
  }

  #zoomOut(now: number, { current }: CameraZoom): number | undefined {
    this.#smallFrames = 0;
    const baseline = this.#baseline;
    if (baseline === undefined || this.#lastSeen === undefined || now - this.#lastSeen < GONE_MS) return undefined;
    if (this.#coolingDown(now) || Math.abs(current - baseline) < SMALLEST_CHANGE) return undefined;
    this.#baseline = undefined;
    return baseline;
  }

  #coolingDown(now: number): boolean {
    return this.#lastChange !== undefined && now - this.#lastChange < COOL_DOWN_MS;
  }
}
