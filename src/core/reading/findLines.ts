import { beginnings } from './beginnings';
import { boxesIn } from './boxesIn';
import { keptRoom } from './keptRoom';
import { network } from './network';
import { type Colours, pixelsOf, type Raster, sizeOf, type Turned, tensorOf } from './pixels';
import { readingFiles } from './readingFiles';
import type { TextInterest } from './TextInterest';
import { TiltedBox } from './TiltedBox';

const COLOURS: Colours = { mean: [0.485, 0.456, 0.406], spread: [0.229, 0.224, 0.225] };
/** The finder takes sizes in steps of this. */
const STEP = 32;
const SMALLEST = 64;
/** In pixels of the map: what is lower cannot be read. */
const LOWEST = 6;
/**
 * So many pixels of a picture at once: the memory that the finder takes for them is never given back. A plate is found
 * best in the whole picture.
 */
const AT_ONCE = { plates: 560_000, everything: 350_000 } satisfies Record<TextInterest, number>;
/** No wider, so that a part is not much lower than wide. */
const WIDEST = 832;
/** In pixels of two parts: text shows like in the whole picture only where there is something around it. */
const COMMON = STEP;

/**
 * How large the finder may see the longer side of a picture: most plates show at a glance, far ones take a closer look.
 * The closest one is as large as photos are when they leave the phone: nobody can read more on them than is found
 * there.
 */
export const Detail = { glance: 416, closerLook: 832, closestLook: 1568 } as const;

const find = network(readingFiles.finder.address);

/** Finds lines of text, the larger ones first. `detail` is the longer side of the picture as the finder sees it. */
export async function findLines(
  picture: Raster | Turned,
  detail: number,
  interest: TextInterest,
): Promise<TiltedBox[]> {
  const size = sizeOf(picture);
  const longer = Math.max(size.width, size.height);
  // Only what is smaller than a glance is enlarged: a plate that fills the picture would be overlooked.
  const scale = Math.min(detail, Math.max(longer, Detail.glance)) / longer;
  const width = stepped(size.width * scale);
  const height = stepped(size.height * scale);
  const boxes = boxesIn(await mapOf(picture, width, height, AT_ONCE[interest]), width)
    .filter(({ width, height }) => Math.min(width, height) >= LOWEST)
    .map((box) => stretched(box, size.width / width, size.height / height));
  return joined(boxes).sort((a, b) => b.width * b.height - a.width * a.height);
}

const roomFor = keptRoom();

/**
 * How certainly each pixel belongs to a line of text, once the picture has this size. A large one is looked at part by
 * part. It holds until the next one is asked for.
 */
async function mapOf(picture: Raster | Turned, width: number, height: number, atOnce: number): Promise<Float32Array> {
  const size = sizeOf(picture);
  const [byX, byY] = [size.width / width, size.height / height];
  const columns = partOf(width, WIDEST);
  const rows = partOf(height, atOnce / columns);
  const part = { width: columns * byX, height: rows * byY, angle: 0 };
  const map = roomFor(width * height).fill(0);
  for (const top of beginnings(height, rows, COMMON)) {
    for (const left of beginnings(width, columns, COMMON)) {
      const place = { ...part, x: (left + columns / 2) * byX, y: (top + rows / 2) * byY };
      const { data } = await find(tensorOf(pixelsOf(picture, place, columns, rows), columns, COLOURS));
      // At its edges, a part shows less than the one beside it.
      for (let i = 0, y = top; y < top + rows; y++) {
        for (let x = left; x < left + columns; x++, i++) {
          const pixel = y * width + x;
          map[pixel] = Math.max(map[pixel]!, data[i]!);
        }
      }
    }
  }
  return map;
}

/** How long the parts are when the length is cut into as few equal ones as are not longer than this. */
function partOf(length: number, longest: number): number {
  const most = STEP * Math.floor(longest / STEP);
  const parts = Math.max(1, Math.ceil((length - COMMON) / (most - COMMON)));
  return STEP * Math.ceil((length + (parts - 1) * COMMON) / parts / STEP);
}

/** Large characters with a gap between them are found apart. */
function joined(boxes: readonly TiltedBox[]): TiltedBox[] {
  const lines = new Set<TiltedBox>();
  for (let line of boxes) {
    for (const other of lines) {
      const whole = TiltedBox.joined(line, other);
      if (!whole) continue;
      lines.delete(other);
      line = whole;
    }
    lines.add(line);
  }
  return [...lines];
}

const stepped = (length: number) => Math.max(SMALLEST, Math.round(length / STEP) * STEP);

function stretched({ x, y, width, height, angle }: TiltedBox, byX: number, byY: number): TiltedBox {
  return { x: x * byX, y: y * byY, width: width * byX, height: height * byY, angle };
}
