import { keptRoom } from '~/core/reading/keptRoom';
import type { Size } from '~/core/utils/Rect';

/** In pixels, roughly: a picture is divided into whole blocks. */
const BLOCK = 64;
const MEAN = 120;
const SPREAD = 52;
/** Of a wall or the sky: stretched any further, their grain would look like something. */
const LEAST_SPREAD = 12;

/** A picture in which faces are looked for, part by part. */
export interface View extends Size {
  /** Red, green, blue and opacity of each. */
  readonly pixels: Uint8ClampedArray;
  readonly blocks: readonly (readonly Correction[])[];
}

/** What makes the light of one place like that of all others: a shade becomes `shade * gain + offset`. */
interface Correction {
  readonly gain: number;
  readonly offset: number;
}

export function viewOf(pixels: Uint8ClampedArray, { width, height }: Size): View {
  const [columns, rows] = [blocksIn(width), blocksIn(height)];
  const blocks = Array.from({ length: rows }, (_, row) =>
    Array.from({ length: columns }, (_, column) => correctionOf(pixels, width, span(column, width), span(row, height))),
  );
  return { pixels, blocks, width, height };
}

const roomFor = keptRoom();

/**
 * A part of the view, with the same brightness and contrast everywhere, so that a face in the shade shows like one in
 * the sun: red, green and blue from -1 to 1, all pixels of one colour after those of the other. It holds until the next
 * part is asked for.
 */
export function evenLight(
  { pixels, blocks, width, height }: View,
  left: number,
  top: number,
  part: Size,
): Float32Array {
  const area = part.width * part.height;
  const colours = roomFor(3 * area).fill(0);
  const across = places(width, left, part.width);
  for (const [y, { first, share }] of places(height, top, part.height).entries()) {
    const row = blocks[first]!.map((block, column) => between(block, blocks[first + 1]![column]!, share));
    let pixel = 4 * ((top + y) * width + left);
    let place = y * part.width;
    for (const { first, share } of across) {
      const { gain, offset } = row[first]!;
      const next = row[first + 1]!;
      const ownGain = gain + (next.gain - gain) * share;
      const ownOffset = offset + (next.offset - offset) * share;
      colours[place] = inRange(pixels[pixel]! * ownGain + ownOffset);
      colours[area + place] = inRange(pixels[pixel + 1]! * ownGain + ownOffset);
      colours[2 * area + place] = inRange(pixels[pixel + 2]! * ownGain + ownOffset);
      pixel += 4;
      place++;
    }
  }
  return colours;
}

const inRange = (shade: number) => Math.min(255, Math.max(0, shade)) / 127.5 - 1;

const blocksIn = (length: number) => Math.max(2, Math.round(length / BLOCK));

/** A block with half of each neighbour. */
function span(block: number, length: number): readonly [from: number, to: number] {
  const size = length / blocksIn(length);
  return [Math.max(0, Math.floor((block - 0.5) * size)), Math.min(length, (block + 1.5) * size)];
}

/** For each pixel of a row or column, from the first on, the blocks between whose centres it lies. */
function places(length: number, first: number, most: number): { first: number; share: number }[] {
  const blocks = blocksIn(length);
  return Array.from({ length: Math.min(most, length - first) }, (_, i) => {
    const place = Math.min(blocks - 1, Math.max(0, ((first + i) * blocks) / length - 0.5));
    const block = Math.min(blocks - 2, Math.floor(place));
    return { first: block, share: place - block };
  });
}

const between = (a: Correction, b: Correction, share: number): Correction => ({
  gain: a.gain + (b.gain - a.gain) * share,
  offset: a.offset + (b.offset - a.offset) * share,
});

/** Looks at every third pixel, across and down. */
function correctionOf(
  pixels: Uint8ClampedArray,
  width: number,
  [left, right]: readonly [number, number],
  [top, bottom]: readonly [number, number],
): Correction {
  let [count, sum, squares] = [0, 0, 0];
  for (let y = top; y < bottom; y += 3) {
    for (let x = left; x < right; x += 3) {
      const i = 4 * (y * width + x);
      const light = 0.299 * pixels[i]! + 0.587 * pixels[i + 1]! + 0.114 * pixels[i + 2]!;
      count++;
      sum += light;
      squares += light ** 2;
    }
  }
  const mean = sum / count;
  const spread = Math.sqrt(Math.max(0, squares / count - mean ** 2));
  const gain = SPREAD / Math.max(LEAST_SPREAD, spread);
  return { gain, offset: MEAN - mean * gain };
}
