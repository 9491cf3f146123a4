import { pixelsOf, type Turned } from '~/core/reading/pixels';
import { Rect } from '~/core/utils/Rect';
import { viewOf } from './evenLight';
import { Find } from './Find';
import { facesSeen, SIGHT } from './facesSeen';

/** Nothing needs a second look from here on. */
const CERTAIN = 6;
/** So much can a first look say for a face that the second one does not see. */
const FIRST_LOOK = 2;
/** What the second look says of a place where it sees nothing. */
const LEAST_CERTAIN = -4;
/** Of both looks together. */
const ENOUGH = 0.5;

/** In sizes of the find: how much a second look takes in. */
const SURROUNDINGS = 3;
/** In pixels of the network's sight, which has room for several finds side by side. */
const CELL = 80;
const ACROSS = SIGHT.width / CELL;
/** So many finds are looked at together. */
export const AT_A_TIME = ACROSS * (SIGHT.height / CELL);

/** What was found in a picture. */
export interface Seen extends Find {
  readonly picture: Turned;
}

/**
 * Looks at each find from closer by and in a mirror, where the network errs in other places, and keeps those of which
 * both looks together are sure.
 */
export async function confirmed(finds: readonly Seen[]): Promise<Seen[]> {
  const faces = finds.filter(({ certainty }) => certainty >= CERTAIN);
  const doubtful = finds.filter(({ certainty }) => certainty < CERTAIN);
  for (let i = 0; i < doubtful.length; i += AT_A_TIME) {
    const group = doubtful.slice(i, i + AT_A_TIME);
    const seen = await facesSeen(viewOf(sideBySide(group), SIGHT), LEAST_CERTAIN);
    for (const [cell, find] of group.entries()) {
      const here = inCell(find, cell);
      const again = seen.filter((other) => Find.isSame(other, here)).map(({ certainty }) => certainty);
      const certainty = Math.min(FIRST_LOOK, find.certainty) + Math.max(LEAST_CERTAIN, ...again);
      if (certainty >= ENOUGH) faces.push({ ...find, certainty });
    }
  }
  return faces;
}

/** The finds with their surroundings, each mirrored in a cell of its own. */
function sideBySide(finds: readonly Seen[]): Uint8ClampedArray {
  const view = new Uint8ClampedArray(4 * SIGHT.width * SIGHT.height).fill(127);
  for (const [cell, { picture, box }] of finds.entries()) {
    const side = surroundingsOf(box);
    const mirrored = { x: Rect.centerX(box), y: Rect.centerY(box), width: -side, height: side, angle: 0 };
    const pixels = pixelsOf(picture, mirrored, CELL, CELL);
    const { x, y } = cornerOf(cell);
    for (let row = 0; row < CELL; row++) {
      view.set(pixels.subarray(4 * row * CELL, 4 * (row + 1) * CELL), 4 * ((y + row) * SIGHT.width + x));
    }
  }
  return view;
}

/** The find as it lies in its cell: in the middle. */
function inCell({ box, certainty }: Find, cell: number): Find {
  const scale = CELL / surroundingsOf(box);
  const [width, height] = [Rect.width(box) * scale, Rect.height(box) * scale];
  const { x, y } = cornerOf(cell);
  const [left, top] = [x + (CELL - width) / 2, y + (CELL - height) / 2];
  return { box: { left, top, right: left + width, bottom: top + height }, certainty };
}

const surroundingsOf = (box: Rect) => SURROUNDINGS * Math.max(Rect.width(box), Rect.height(box));

const cornerOf = (cell: number) => ({ x: (cell % ACROSS) * CELL, y: Math.floor(cell / ACROSS) * CELL });
