import type { Fix, FollowOptions, Position, PositionListeners } from './location';

type Spacing = Pick<FollowOptions, 'distanceMetres' | 'intervalMs'>;

const METRES_PER_DEGREE = 111_320;

/** Good enough within a town. */
function metresBetween(a: Position, b: Position): number {
  const north = a.latitude - b.latitude;
  const east = (a.longitude - b.longitude) * Math.cos((a.latitude * Math.PI) / 180);
  return Math.hypot(north, east) * METRES_PER_DEGREE;
}

/** Passes on where a phone goes as often as it is wanted. The newest position waits until it is its turn. */
export class SpacedPositions {
  readonly #spacing: Spacing;
  readonly #onPosition: PositionListeners['onPosition'];
  #lastUsed: Fix | undefined;
  #newest: Fix | undefined;
  #pause: ReturnType<typeof setTimeout> | undefined;

  constructor(spacing: Spacing, onPosition: PositionListeners['onPosition']) {
    this.#spacing = spacing;
    this.#onPosition = onPosition;
  }

  add(position: Fix): void {
    this.#newest = position;
    if (this.#pause === undefined) this.#pass();
  }

  end(): void {
    clearTimeout(this.#pause);
  }

  #pass(): void {
    const { distanceMetres, intervalMs } = this.#spacing;
    const [last, newest] = [this.#lastUsed, this.#newest];
    if (!newest || (last && metresBetween(last, newest) < distanceMetres)) return;
    void this.#offer(newest);
    this.#pause = setTimeout(() => {
      this.#pause = undefined;
      this.#pass();
    }, intervalMs);
  }

  async #offer(position: Fix): Promise<void> {
    if (await this.#onPosition(position)) this.#lastUsed = position;
  }
}
