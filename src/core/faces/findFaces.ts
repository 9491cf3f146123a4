import { pixelsOf, type Raster, sizeOf } from '~/core/reading/pixels';
import { turned, turnedBack } from '~/core/reading/turned';
import { Rect, type Size } from '~/core/utils/Rect';
import { confirmed } from './confirmed';
import { evenLight } from './evenLight';
import { Find } from './Find';
import { facesSeen, loadFaceNetwork, SIGHT } from './facesSeen';

/**
 * So many parts are looked at from close by. With fewer, the picture would have to be smaller, and far faces with it.
 */
const PARTS = 9;
/** In pixels of the network's sight. A smaller face lies whole in one of two parts, a larger one shows from afar. */
const COMMON = 30;
/** The rest is hardly ever a face. */
const WORTH_A_LOOK = -1.4;

/**
 * All stand the same way up: that in which most speaks for faces. It takes more than a doubtful one to turn a picture.
 */
const LEAST_EVIDENCE = 4;

/** In parts of the box. */
const MARGIN = { sides: 0.15, top: 0.25, bottom: 0.05 };

/** So that the first picture takes no longer than the next ones. */
export const warmUp = loadFaceNetwork;

/** Finds faces down to 2 % of the picture's width, with hair and ears; in all directions unless it stands upright. */
export async function findFaces(picture: Raster, isUpright: boolean): Promise<Rect[]> {
  let best = { evidence: 0, faces: [] as Rect[] };
  for (const quarters of isUpright ? [0] : [0, 1, 2, 3]) {
    const upright = turned(picture, quarters);
    const finds = await findUpright(upright);
    const evidence = finds.reduce((sum, { certainty }) => sum + Math.max(0, certainty), 0);
    if (quarters > 0 && evidence < Math.max(LEAST_EVIDENCE, best.evidence)) continue;
    const faces = finds.map(({ box }) => turnedBack(withHair(box, sizeOf(upright)), quarters, sizeOf(picture)));
    best = { evidence, faces };
  }
  return best.faces;
}

async function findUpright(picture: Raster): Promise<Find[]> {
  const size = sizeOf(picture);
  const fromAfar = await look(picture, Math.min(SIGHT.width / size.width, SIGHT.height / size.height));
  const fromCloseBy = await look(picture, closeBy(size));
  return confirmed(picture, Find.distinct([...fromAfar, ...fromCloseBy]));
}

/** The largest scale at which the picture has no more than `PARTS`. */
function closeBy({ width, height }: Size): number {
  const scales = Array.from({ length: PARTS }, (_, i) => {
    const [columns, rows] = [i + 1, Math.floor(PARTS / (i + 1))];
    return Math.min(reach(columns, SIGHT.width) / width, reach(rows, SIGHT.height) / height);
  });
  return Math.min(1, Math.max(...scales));
}

const reach = (parts: number, sight: number) => parts * (sight - COMMON) + COMMON;

/** What the network finds in the picture at this scale, part by part. */
async function look(picture: Raster, scale: number): Promise<Find[]> {
  const { width, height } = sizeOf(picture);
  const seen = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const whole = { x: width / 2, y: height / 2, width, height, angle: 0 };
  const view = evenLight(pixelsOf(picture, whole, seen.width, seen.height), seen);
  const finds: Find[] = [];
  for (const top of beginnings(seen.height, SIGHT.height)) {
    for (const left of beginnings(seen.width, SIGHT.width)) {
      for (const { box, certainty } of await facesSeen(view, left, top)) {
        if (certainty < WORTH_A_LOOK || isCut(box, left, top, seen)) continue;
        finds.push({ box: stretched(box, width / seen.width, height / seen.height), certainty });
      }
    }
  }
  return finds;
}

/** Where the parts of a view begin, across or down. */
function beginnings(length: number, sight: number): number[] {
  const steps = Math.ceil((length - sight) / (sight - COMMON));
  if (steps <= 0) return [0];
  return Array.from({ length: steps + 1 }, (_, i) => Math.round((i * (length - sight)) / steps));
}

/** Whether the face goes on beyond the part of the view that begins here. */
const isCut = (box: Rect, left: number, top: number, view: Size) =>
  (left > 0 && box.left < left + 1) ||
  (top > 0 && box.top < top + 1) ||
  (left + SIGHT.width < view.width && box.right > left + SIGHT.width - 1) ||
  (top + SIGHT.height < view.height && box.bottom > top + SIGHT.height - 1);

const stretched = ({ left, top, right, bottom }: Rect, byX: number, byY: number): Rect => ({
  left: left * byX,
  top: top * byY,
  right: right * byX,
  bottom: bottom * byY,
});

function withHair(box: Rect, { width, height }: Size): Rect {
  return {
    left: Math.max(0, box.left - MARGIN.sides * Rect.width(box)),
    top: Math.max(0, box.top - MARGIN.top * Rect.height(box)),
    right: Math.min(width, box.right + MARGIN.sides * Rect.width(box)),
    bottom: Math.min(height, box.bottom + MARGIN.bottom * Rect.height(box)),
  };
}
