/*
 * Checks the box choice, the crop and the grey stretching of PlateImageEnhancer against numbers
 * worked out by hand, without starting its worker. The methods can be called bare because they
 * refer to the object by name, not through `this`.
 */
import { expect, test } from 'vitest';
import type { Rect } from '~/core/utils/Rect';
import { PlateImageEnhancer } from './PlateImageEnhancer';

const { pickTarget, cropRect, stretch } = PlateImageEnhancer;
const picture = { width: 1000, height: 500 };
const rect = (left: number, top: number, right: number, bottom: number): Rect => ({ left, top, right, bottom });

test('the second look is for the plate that the hint points to', () => {
  const [far, near] = [rect(0, 0, 100, 40), rect(600, 300, 800, 340)];
  expect(pickTarget([far, near], undefined, picture)?.index).toBe(0);
  // The hint's centre is pixel (700, 325), 5 pixels from the centre of `near`.
  expect(pickTarget([far, near], rect(0.5, 0.5, 0.9, 0.8), picture)?.index).toBe(1);
  // Without boxes the hint itself is widened by 0.08: (0.6 + 0.08) * 500 = 340.
  expect(pickTarget([], rect(0.1, 0.4, 0.9, 0.6), picture)?.box.bottom).toBeCloseTo(340);
  expect(pickTarget([], undefined, picture)).toBeUndefined();
});

test('the crop has room around the plate, within the picture, and is none when there is nothing to read', () => {
  // Room is 200 * 0.25 = 50 at the sides and 40 * 0.6 = 24 above and below.
  expect(cropRect(rect(100, 100, 300, 140), picture)).toEqual(rect(50, 76, 350, 164));
  expect(cropRect(rect(900, 480, 1000, 500), picture)).toEqual(rect(875, 468, 1000, 500));
  // Even with its margins this crop is 16 pixels wide, under the 24 required.
  expect(cropRect(rect(4, 4, 14, 8), { width: 20, height: 20 })).toBeUndefined();
});

test('greys are stretched from black to white; a flat picture stays as it is', () => {
  const greysAfter = (...greys: number[]) => {
    const pixels = new Uint8ClampedArray(greys.flatMap((grey) => [grey, grey, grey, 255]));
    stretch(pixels);
    return greys.map((_, i) => pixels[4 * i]);
  };
  // The range is 50, so 120 becomes 20 * 255 / 50 = 102.
  expect(greysAfter(100, 120, 150)).toEqual([0, 102, 255]);
  expect(greysAfter(100, 104, 107)).toEqual([100, 104, 107]);
});
