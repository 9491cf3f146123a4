import { StateController } from '~/core/container';
import type { Rect } from '~/core/utils/Rect';
import type { TourKey } from '~/shared/tours/TourKeys';
import type { TourStep } from './TourDefinition';

const MOST_SCROLLS = 3;
const NOTICEABLE = 0.5;

export type TourOutcome = 'completed' | 'skipped' | 'notShown';

export interface TourEnd {
  readonly outcome: TourOutcome;
  /** How many steps were seen. */
  readonly steps: number;
}

/** How much of a control can be seen, and where. */
export type TourSight =
  { readonly seen: 'missing' | 'offscreen' } | { readonly seen: 'partial' | 'visible'; readonly part: Rect };

export interface TourTargets {
  readonly see: (target: TourKey) => TourSight;
  /** False when that moved nothing. */
  readonly scrollTo: (target: TourKey) => boolean;
}

interface TourView {
  readonly index: number;
  /** What can be seen of the control that is explained; none between two steps. */
  readonly part?: Rect;
}

interface RunOptions {
  readonly steps: readonly TourStep[];
  readonly targets: TourTargets;
  readonly onEnd: (end: TourEnd) => void;
}

/** One tour on its way: it follows the controls that it points at, and passes over those that are not there. */
export class TourRun extends StateController<TourView> {
  readonly #options: RunOptions;
  #shown = 0;
  #lastShown = -1;
  #scrolls = 0;
  #isOver = false;

  constructor(options: RunOptions) {
    super({ index: 0 });
    this.#options = options;
  }

  get hasBegun(): boolean {
    return this.#shown > 0;
  }

  /** Looks where the control is now. Called before each frame. */
  measure = (): void => {
    const { steps, targets } = this.#options;
    while (!this.#isOver) {
      const step = steps[this.state.index];
      if (!step) {
        this.#finish();
        return;
      }
      const sight = targets.see(step.target);
      if (sight.seen === 'visible') {
        this.#show(sight.part);
        return;
      }
      if (sight.seen !== 'missing' && this.#scrolls < MOST_SCROLLS && targets.scrollTo(step.target)) {
        this.#scrolls++;
        return;
      }
      if (sight.seen === 'partial') {
        this.#show(sight.part);
        return;
      }
      this.#moveOn();
    }
  };

  next = (): void => {
    if (this.#isOver) return;
    if (this.state.index + 1 >= this.#options.steps.length) {
      this.#finish();
      return;
    }
    this.#moveOn();
    this.measure();
  };

  skip = (): void => this.#end({ outcome: 'skipped', steps: Math.max(1, this.#shown) });

  #moveOn(): void {
    this.#scrolls = 0;
    this.state = { index: this.state.index + 1 };
  }

  #show(part: Rect): void {
    const { index, part: former } = this.state;
    if (index !== this.#lastShown) {
      this.#lastShown = index;
      this.#shown++;
    }
    const hasMoved = (edge: keyof Rect) => !former || Math.abs(part[edge] - former[edge]) >= NOTICEABLE;
    if ((['left', 'top', 'right', 'bottom'] as const).some(hasMoved)) this.state = { index, part };
  }

  #finish(): void {
    this.#end(this.#shown > 0 ? { outcome: 'completed', steps: this.#shown } : { outcome: 'notShown', steps: 0 });
  }

  #end(end: TourEnd): void {
    if (this.#isOver) return;
    this.#isOver = true;
    this.#options.onEnd(end);
  }
}
