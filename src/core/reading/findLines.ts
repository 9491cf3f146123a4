import { beginnings } from './beginnings';
import { boxesIn } from './boxesIn';
import { network } from './network';
import { type Colours, pixelsOf, type Raster, sizeOf, tensorOf } from './pixels';
import { readingFiles } from './readingFiles';
import { TiltedBox } from './TiltedBox';

const COLOURS: Colours = { mean: [0.485, 0.456, 0.406], spread: [0.229, 0.224, 0.225] };
/** The finder takes sizes in steps of this. */
const STEP = 32;
const SMALLEST = 64;
/** In pixels of the map: what is lower cannot be read. */
const LOWEST = 6;
/** So many pixels of a picture at once: the memory that the finder takes for them is never given back. */
const AT_ONCE = 560_000;
/** In rows of two strips: text shows like in the whole picture only where there is something around it. */
const COMMON = STEP;

/**
 * How large the finder may see the longer side of a picture: most plates show at a glance, far ones take a closer look.
 * The closest one is as large as photos are when they leave the phone: nobody can read more on them than is found
 * there.
 */
export const Detail = { glance: 416, closerLook: 832, closestLook: 1568 } as const;

const find = network(readingFiles.finder.address);

/** Finds lines of text, the larger ones first. `detail` is the longer side of the picture as the finder sees it. */
export async function findLines(picture: Raster, detail: number): Promise<TiltedBox[]> {
  const size = sizeOf(picture);
  const longer = Math.max(size.width, size.height);
  // Only what is smaller than a glance is enlarged: a plate that fills the picture would be overlooked.
  const scale = Math.min(detail, Math.max(longer, Detail.glance)) / longer;
  const width = stepped(size.width * scale);
  const height = stepped(size.height * scale);
  const boxes = boxesIn(await mapOf(picture, width, height), width)
    .filter(({ width, height }) => Math.min(width, height) >= LOWEST)
    .map((box) => stretched(box, size.width / width, size.height / height));
  return joined(boxes).sort((a, b) => b.width * b.height - a.width * a.height);
}

/** How certainly each pixel belongs to a line of text, once the picture has this size. A large one is cut into strips. */
async function mapOf(picture: Raster, width: number, height: number): Promise<Float32Array> {
  const size = sizeOf(picture);
  const most = STEP * Math.floor(AT_ONCE / width / STEP);
  const strips = Math.max(1, Math.ceil((height - COMMON) / (most - COMMON)));
  const rows = STEP * Math.ceil((height + (strips - 1) * COMMON) / strips / STEP);
  const part = { x: size.width / 2, width: size.width, height: (size.height * rows) / height, angle: 0 };
  const map = new Float32Array(width * height);
  for (const top of beginnings(height, rows, COMMON)) {
    const y = (size.height * (top + rows / 2)) / height;
    const { data } = await find(tensorOf(pixelsOf(picture, { ...part, y }, width, rows), width, COLOURS));
    const cut = top === 0 ? 0 : COMMON / 2;
    map.set(data.subarray(cut * width), (top + cut) * width);
  }
  return map;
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
