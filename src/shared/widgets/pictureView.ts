import { clamp } from '~/core/utils/clamp';
import type { Point, Size } from '~/core/utils/Rect';

/** How many times larger than its box a picture is, and where its own middle lies, seen from the middle of the box. */
export interface PictureView extends Point {
  readonly scale: number;
}

export const WHOLE_PICTURE: PictureView = { scale: 1, x: 0, y: 0 };

const LARGEST = 5;

const mean = (values: readonly number[]) => values.reduce((a, b) => a + b, 0) / values.length;

export const middleOf = (fingers: readonly Point[]): Point => ({
  x: mean(fingers.map(({ x }) => x)),
  y: mean(fingers.map(({ y }) => y)),
});

function spreadOf(fingers: readonly Point[]): number {
  const middle = middleOf(fingers);
  return mean(fingers.map(({ x, y }) => Math.hypot(x - middle.x, y - middle.y)));
}

/** The picture goes with the fingers on it, and grows as they part, but never leaves a gap beside it. */
export function followFingers(
  view: PictureView,
  before: readonly Point[],
  after: readonly Point[],
  { width, height }: Size,
  largest = LARGEST,
): PictureView {
  const [from, to] = [middleOf(before), middleOf(after)];
  const wanted = view.scale * (spreadOf(after) / spreadOf(before) || 1);
  const scale = clamp(wanted, 1, largest);
  const growth = scale / view.scale;
  const [beside, above] = [((scale - 1) * width) / 2, ((scale - 1) * height) / 2];
  return {
    scale,
    x: clamp(to.x - (from.x - view.x) * growth, -beside, beside),
    y: clamp(to.y - (from.y - view.y) * growth, -above, above),
  };
}
