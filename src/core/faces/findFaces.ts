import { beginnings } from '~/core/reading/beginnings';
import { pixelsOf, type Raster, sizeOf, type Turned } from '~/core/reading/pixels';
import { turnedBack } from '~/core/reading/turnedBack';
import { Rect, type Size } from '~/core/utils/Rect';
import { AT_A_TIME, confirmed, type Seen } from './confirmed';
import { viewOf } from './evenLight';
import { Find } from './Find';
import { facesSeen, SIGHT } from './facesSeen';

/**
 * So many parts are looked at from close by. With fewer, the picture would have to be smaller, and far faces with it.
 */
const PARTS = 9;
/** In pixels of the network's sight. A smaller face lies whole in one of two parts, a larger one shows from afar. */
const COMMON = 30;
/** The rest is hardly ever a face. */
const WORTH_A_LOOK = -1.4;

/** Of the small copy, in pixels. */
const COPY_WIDTH = 640;
/** On it, a far face is no more than a guess. */
const WORTH_A_GUESS = -2.4;
/** Faces look like some when they stand on their heads, too, but by so much less. */
const LESS_CERTAIN = 2;
/** What speaks for a picture as it is: no more than a doubtful face. */
const AS_IT_IS = 2;
/** A side needs a face that is as certain as this part of the most certain one. */
const LEAST_EVIDENCE = 0.4;

/** In parts of the box. */
const MARGIN = { sides: 0.15, top: 0.25, bottom: 0.05 };

/** Finds faces down to 2 % of the picture's width, with hair and ears; in all directions unless it stands upright. */
export async function findFaces(picture: Raster, isUpright: boolean): Promise<Rect[]> {
  const faces: Rect[] = [];
  for (const quarters of isUpright ? [0] : await turnsToFaces(picture)) {
    const upright = { raster: picture, quarters };
    const finds = await findUpright(upright);
    faces.push(...finds.map(({ box }) => turnedBack(withHair(box, sizeOf(upright)), quarters, sizeOf(picture))));
  }
  return faces;
}

/** By how many right angles the picture may have to be turned for faces to stand upright, as a small copy shows it. */
async function turnsToFaces(picture: Raster): Promise<number[]> {
  const copy = await createImageBitmap(picture, { resizeWidth: COPY_WIDTH, resizeQuality: 'medium' });
  const scale = SIGHT.width / Math.max(copy.width, copy.height);
  const guesses: Seen[] = [];
  for (const quarters of [0, 1, 2, 3]) {
    guesses.push(...Find.distinct(await look({ raster: copy, quarters }, scale, WORTH_A_GUESS)));
  }
  const best = guesses.toSorted((a, b) => b.certainty - a.certainty).slice(0, AT_A_TIME);
  const faces = (await confirmed(best)).map(({ picture: { quarters }, box, certainty }) => ({
    box: turnedBack(box, quarters, copy),
    certainty,
    quarters,
  }));
  const evidence = [AS_IT_IS, 0, 0, 0];
  for (const face of faces) {
    const { certainty, quarters } = face;
    const isOnItsHead = faces.some((other) => other.certainty > certainty + LESS_CERTAIN && Find.isSame(other, face));
    if (!isOnItsHead) evidence[quarters] = Math.max(evidence[quarters]!, certainty);
  }
  const least = LEAST_EVIDENCE * Math.max(...evidence);
  return [0, 1, 2, 3].filter((quarters) => evidence[quarters]! > least);
}

async function findUpright(picture: Turned): Promise<Seen[]> {
  const size = sizeOf(picture);
  const fromAfar = await look(picture, Math.min(SIGHT.width / size.width, SIGHT.height / size.height));
  const fromCloseBy = await look(picture, closeBy(size));
  return confirmed(Find.distinct([...fromAfar, ...fromCloseBy]));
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
async function look(picture: Turned, scale: number, worthALook = WORTH_A_LOOK): Promise<Seen[]> {
  const { width, height } = sizeOf(picture);
  const seen = { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
  const whole = { x: width / 2, y: height / 2, width, height, angle: 0 };
  const view = viewOf(pixelsOf(picture, whole, seen.width, seen.height), seen);
  const finds: Seen[] = [];
  for (const top of beginnings(seen.height, SIGHT.height, COMMON)) {
    for (const left of beginnings(seen.width, SIGHT.width, COMMON)) {
      for (const { box, certainty } of await facesSeen(view, worthALook, left, top)) {
        if (isCut(box, left, top, seen)) continue;
        finds.push({ picture, box: stretched(box, width / seen.width, height / seen.height), certainty });
      }
    }
  }
  return finds;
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
