/*
 * Checks the geometry and the mosaic of photo editing on plain numbers and arrays, without a real
 * picture or canvas. Areas are given in pixels of a 400 by 200 picture and turned into fractions
 * by `part`, and each limit is tried at its exact value and just below it.
 */
import { expect, test } from 'vitest';
import { coveredPixels, keptPixels, makeMosaic } from './editPhoto';
import { NormRect } from './NormRect';

const size = { width: 400, height: 200 };
const part = (left: number, top: number, width: number, height: number): NormRect => ({
  left: left / size.width,
  top: top / size.height,
  right: (left + width) / size.width,
  bottom: (top + height) / size.height,
});
const WHOLE = { left: 0, top: 0, right: 400, bottom: 200 };

// Four pixels each way are enough to be covered and three are not. A crop needs sixteen, and with
// fifteen the whole picture is kept, just as without a crop.
test('what is too small to hold anything is neither covered nor cut out', () => {
  expect(coveredPixels(part(10, 20, 4, 4), size)).toEqual({ left: 10, top: 20, right: 14, bottom: 24 });
  expect(coveredPixels(part(10, 20, 3, 40), size)).toBeUndefined();
  expect(keptPixels(part(384, 10, 16, 16), size)).toEqual({ left: 384, top: 10, right: 400, bottom: 26 });
  expect([keptPixels(part(10, 10, 15, 90), size), keptPixels(undefined, size)]).toEqual([WHOLE, WHOLE]);
});

test('an area is drawn from any corner, and ends with the picture', () => {
  // The corners lie outside the picture on purpose: y 250 of 200 becomes 1 and x -20 becomes 0,
  // while 300 of 400 is 0.75 and 50 of 200 is 0.25.
  const drawn = NormRect.fromCorners({ x: 300, y: 250 }, { x: -20, y: 50 }, size);
  expect(drawn).toEqual({ left: 0, top: 0.25, right: 0.75, bottom: 1 });
  expect([part(0, 0, 8, 4), part(0, 0, 7, 100), part(0, 0, 100, 3)].map(NormRect.isMeant)).toEqual([
    true,
    false,
    false,
  ]);
});

/** Black and white by turns, as fine as text. */
function stripes(width: number, height: number): ImageData {
  const data = new Uint8ClampedArray(width * height * 4);
  // All widths used below are even, so each row starts with black and the stripes run straight
  // down.
  for (let i = 0; i < width * height; i++) data.set(i % 2 ? [255, 255, 255, 255] : [0, 0, 0, 255], 4 * i);
  return { data, width, height, colorSpace: 'srgb' } as ImageData;
}

// A patch is 14 pixels wide until that would make more than ten: 126 / 14 gives 9, but 300 would
// need 22 and gets 10 patches of 30.
test.each([
  [4, 1],
  [14, 1],
  [28, 2],
  [126, 9],
  [300, 10],
])('%i pixels of text become %i patches', (width, patches) => {
  const pixels = stripes(width, 4);
  // Makes every pixel of a row another shade, so that patches can be told apart.
  for (let i = 0; i < width * 4; i++) pixels.data[4 * i] = ((i % width) * 255) / width;
  makeMosaic(pixels);
  const row = Array.from({ length: width }, (_, x) => pixels.data[4 * x]);
  expect(new Set(row).size).toBe(patches);
  // Green kept its stripes, so a patch with as much black as white comes to about 128. A pixel
  // left as it was would be some 127 away.
  expect(Math.abs(pixels.data[1]! - 128)).toBeLessThan(16);
});
