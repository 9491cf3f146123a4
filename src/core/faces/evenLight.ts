import type { Size } from '~/core/utils/Rect';

/** In pixels, roughly: a picture is divided into whole blocks. */
const BLOCK = 64;
const MEAN = 120;
const SPREAD = 52;
/** Of a wall or the sky: stretched any further, their grain would look like something. */
const LEAST_SPREAD = 12;

/** Of red, green and blue, all pixels of one colour after those of the other; each from -1 to 1. */
export interface View extends Size {
  readonly colours: Float32Array;
}

/** What makes the light of one place like that of all others: a shade becomes `shade * gain + offset`. */
interface Correction {
  readonly gain: number;
  readonly offset: number;
}

/**
 * Gives every part of a picture the same brightness and contrast, so that a face in the shade shows like one in the
 * sun. Takes red, green, blue and opacity of each pixel.
 */
export function evenLight(pixels: Uint8ClampedArray, { width, height }: Size): View {
  const [columns, rows] = [blocksIn(width), blocksIn(height)];
  const blocks = Array.from({ length: rows }, (_, row) =>
    Array.from({ length: columns }, (_, column) => correctionOf(pixels, width, span(column, width), span(row, height))),
  );
  const across = places(width);
  const area = width * height;
  const colours = new Float32Array(3 * area);
  for (const [y, { first, part }] of places(height).entries()) {
    const row = blocks[first]!.map((block, column) => between(block, blocks[first + 1]![column]!, part));
    for (let x = 0, pixel = y * width; x < width; x++, pixel++) {
      const place = across[x]!;
      const left = row[place.first]!;
      const right = row[place.first + 1]!;
      const gain = left.gain + (right.gain - left.gain) * place.part;
      const offset = left.offset + (right.offset - left.offset) * place.part;
      colours[pixel] = inRange(pixels[4 * pixel]! * gain + offset);
      colours[area + pixel] = inRange(pixels[4 * pixel + 1]! * gain + offset);
      colours[2 * area + pixel] = inRange(pixels[4 * pixel + 2]! * gain + offset);
    }
  }
  return { colours, width, height };
}

const inRange = (shade: number) => Math.min(255, Math.max(0, shade)) / 127.5 - 1;

const blocksIn = (length: number) => Math.max(2, Math.round(length / BLOCK));

/** A block with half of each neighbour. */
function span(block: number, length: number): readonly [from: number, to: number] {
  const size = length / blocksIn(length);
  return [Math.max(0, Math.floor((block - 0.5) * size)), Math.min(length, (block + 1.5) * size)];
}

/** For each pixel of a row or column, the blocks between whose centres it lies. */
function places(length: number): { first: number; part: number }[] {
  const blocks = blocksIn(length);
  return Array.from({ length }, (_, pixel) => {
    const place = Math.min(blocks - 1, Math.max(0, (pixel * blocks) / length - 0.5));
    const first = Math.min(blocks - 2, Math.floor(place));
    return { first, part: place - first };
  });
}

const between = (a: Correction, b: Correction, part: number): Correction => ({
  gain: a.gain + (b.gain - a.gain) * part,
  offset: a.offset + (b.offset - a.offset) * part,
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
