import { Tensor } from 'onnxruntime-web/wasm';
import { loadBranchedNetwork } from '~/core/reading/loadNetwork';
import { type Picture, pixelsOf, sizeOf } from '~/core/reading/pixels';
import { readingFiles } from '~/core/reading/readingFiles';
import { Rect, type Size } from '~/core/utils/Rect';
import { evenLight } from './evenLight';

/** Around its centre, in pixels of the picture. */
interface Square {
  readonly x: number;
  readonly y: number;
  readonly side: number;
}

interface Find {
  readonly box: Rect;
  /** As log-odds: above 0, it is rather a face than not. */
  readonly certainty: number;
}

/** The network sees this many pixels across. */
const SIGHT = 256;
/** In widths of the picture: in squares of this size, faces down to a fiftieth of it are found. */
const PART = 0.45;
/** In sides of such a square, to the next one: what lies on the edge of one lies within the other. */
const STRIDE = 0.74;

const WORTH_A_LOOK = -0.7;
const CERTAIN = 1.5;
/** After the second look. A patch too many is better than a face too few. */
const ENOUGH = 0.1;
const UNSEEN = -4;
/** In sizes of the find: how much a second look takes in. So many fit into the network's sight, across and down. */
const SURROUNDINGS = 3;
const AT_A_TIME = 3;

/** From here on two boxes stand for one face. */
const SAME = 0.3;
/** In parts of the box, which ends at the brows and ears. */
const MARGIN = { sides: 0.15, top: 0.35, bottom: 0.05 };

/** Where the network looks for faces: in each cell of two grids, several times. */
const GRIDS = [
  { cells: 16, perCell: 2 },
  { cells: 8, perCell: 6 },
];
/** The box, and six points of the face. */
const NUMBERS_PER_FIND = 16;

const network = loadBranchedNetwork(readingFiles.faces.address);

/** So that the first picture takes no longer than the next ones. */
export const warmUp = async (): Promise<void> => void (await network);

/** Finds faces down to 2 % of the picture's width, with hair and ears. */
export async function findFaces(picture: Picture): Promise<Rect[]> {
  const size = sizeOf(picture);
  const finds: Find[] = [];
  for (const square of squaresOver(size)) {
    const [seen] = await look(picture, [square], 1);
    finds.push(...seen!.filter(({ certainty }) => certainty >= WORTH_A_LOOK));
  }
  const candidates = distinct(finds);
  const certain = candidates.filter(({ certainty }) => certainty >= CERTAIN);
  const faces = distinct([...certain, ...(await lookAgain(picture, candidates.slice(certain.length)))]);
  return faces.map(({ box }) => withHair(box, size));
}

/** The whole picture, where near faces are found, and parts of it for the far ones. */
function squaresOver({ width, height }: Size): Square[] {
  const side = width * PART;
  const parts = centres(height, side).flatMap((y) => centres(width, side).map((x) => ({ x, y, side })));
  return [{ x: width / 2, y: height / 2, side: Math.max(width, height) }, ...parts];
}

function centres(length: number, side: number): number[] {
  if (length <= side) return [length / 2];
  const steps = Math.ceil((length - side) / (side * STRIDE));
  return Array.from({ length: steps + 1 }, (_, i) => side / 2 + (i * (length - side)) / steps);
}

/** Looks at each find from closer by, where the network may change its mind. */
async function lookAgain(picture: Picture, finds: readonly Find[]): Promise<Find[]> {
  const faces: Find[] = [];
  for (let i = 0; i < finds.length; i += AT_A_TIME ** 2) {
    const group = finds.slice(i, i + AT_A_TIME ** 2);
    const views = await look(picture, group.map(surroundingsOf), AT_A_TIME);
    for (const [j, find] of group.entries()) {
      const [again = { ...find, certainty: UNSEEN }] = distinct(
        views[j]!.filter(({ box }) => overlap(box, find.box) > SAME),
      );
      const certainty = (find.certainty + again.certainty) / 2;
      const { box } = again.certainty > find.certainty ? again : find;
      if (certainty >= ENOUGH) faces.push({ box, certainty });
    }
  }
  return faces;
}

function surroundingsOf({ box }: Find): Square {
  const side = SURROUNDINGS * Math.max(Rect.width(box), Rect.height(box));
  return { x: Rect.centerX(box), y: Rect.centerY(box), side };
}

/** What the network finds in squares of the picture, which it sees side by side; one list for each. */
async function look(picture: Picture, squares: readonly Square[], across: number): Promise<Find[][]> {
  const side = Math.floor(SIGHT / across);
  const places = squares.map((square, i) => ({
    square,
    left: (i % across) * side,
    top: Math.floor(i / across) * side,
  }));
  const view = new Uint8ClampedArray(4 * SIGHT ** 2);
  for (const { square, left, top } of places) {
    const pixels = pixelsOf(picture, { ...square, width: square.side, height: square.side, angle: 0 }, side, side);
    for (let y = 0; y < side; y++) {
      view.set(pixels.subarray(4 * y * side, 4 * (y + 1) * side), 4 * ((top + y) * SIGHT + left));
    }
  }
  const run = await network;
  const finds = findsIn(await run(new Tensor('float32', evenLight(view, SIGHT), [1, SIGHT, SIGHT, 3])));
  return places.map(({ square, left, top }) => {
    const scale = square.side / side;
    const x = (seen: number) => square.x + (seen - left - side / 2) * scale;
    const y = (seen: number) => square.y + (seen - top - side / 2) * scale;
    return finds.map(({ box, certainty }) => ({
      box: { left: x(box.left), top: y(box.top), right: x(box.right), bottom: y(box.bottom) },
      certainty,
    }));
  });
}

function findsIn(outputs: readonly { readonly data: Float32Array }[]): Find[] {
  return GRIDS.flatMap(({ cells, perCell }, grid) => {
    const [{ data: certainties }, { data: boxes }] = [outputs[grid]!, outputs[grid + GRIDS.length]!];
    return [...certainties.keys()]
      .filter((i) => certainties[i]! > UNSEEN)
      .map((i) => {
        const cell = Math.floor(i / perCell);
        const [byX = 0, byY = 0, width = 0, height = 0] = boxes.subarray(i * NUMBERS_PER_FIND);
        const x = (((cell % cells) + 0.5) * SIGHT) / cells + byX;
        const y = ((Math.floor(cell / cells) + 0.5) * SIGHT) / cells + byY;
        const box = { left: x - width / 2, top: y - height / 2, right: x + width / 2, bottom: y + height / 2 };
        return { box, certainty: certainties[i]! };
      });
  });
}

/** One find for each face, the most certain first. */
function distinct(finds: readonly Find[]): Find[] {
  const kept: Find[] = [];
  for (const find of finds.toSorted((a, b) => b.certainty - a.certainty)) {
    if (!kept.some(({ box }) => overlap(box, find.box) > SAME)) kept.push(find);
  }
  return kept;
}

/** How much two boxes have in common, in parts of what they cover together. */
function overlap(a: Rect, b: Rect): number {
  const common = Rect.commonArea(a, b);
  return common / (Rect.area(a) + Rect.area(b) - common);
}

function withHair(box: Rect, { width, height }: Size): Rect {
  return {
    left: Math.max(0, box.left - MARGIN.sides * Rect.width(box)),
    top: Math.max(0, box.top - MARGIN.top * Rect.height(box)),
    right: Math.min(width, box.right + MARGIN.sides * Rect.width(box)),
    bottom: Math.min(height, box.bottom + MARGIN.bottom * Rect.height(box)),
  };
}
