import { boxesIn } from './boxesIn';
import { loadNetwork } from './loadNetwork';
import { type Colours, pixelsOf, type Raster, sizeOf, tensorOf } from './pixels';
import { readingFiles } from './readingFiles';
import { TiltedBox } from './TiltedBox';

const COLOURS: Colours = { mean: [0.485, 0.456, 0.406], spread: [0.229, 0.224, 0.225] };
/** The finder takes sizes in steps of this. */
const STEP = 32;
const SMALLEST = 64;
/** In pixels of the map: what is lower cannot be read. */
const LOWEST = 6;

/**
 * How large the finder may see the longer side of a picture: most plates show at a glance, far ones take a closer look.
 * The closest one is as large as photos are when they leave the phone: nobody can read more on them than is found
 * there.
 */
export const Detail = { glance: 416, closerLook: 832, closestLook: 1568 } as const;

const network = loadNetwork(readingFiles.finder.address);

/** Finds lines of text, the larger ones first. `detail` is the longer side of the picture as the finder sees it. */
export async function findLines(picture: Raster, detail: number): Promise<TiltedBox[]> {
  const size = sizeOf(picture);
  const scale = Math.min(1, detail / Math.max(size.width, size.height));
  const width = stepped(size.width * scale);
  const height = stepped(size.height * scale);
  const whole = { x: size.width / 2, y: size.height / 2, ...size, angle: 0 };
  const find = await network;
  const { data } = await find(tensorOf(pixelsOf(picture, whole, width, height), width, COLOURS));
  const boxes = boxesIn(data, width)
    .filter(({ width, height }) => Math.min(width, height) >= LOWEST)
    .map((box) => stretched(box, size.width / width, size.height / height));
  return joined(boxes).sort((a, b) => b.width * b.height - a.width * a.height);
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
