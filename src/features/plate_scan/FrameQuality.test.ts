/*
 * Feeds synthetic luminance planes to FrameQuality.fromLuma, each made so that a wrong sampling
 * position changes the averages.
 */
import { expect, test } from 'vitest';
import { FrameQuality } from './FrameQuality';

test('brightness and sharpness come from every eighth pixel and its neighbour', () => {
  const quality = (pixelAt: (column: number, row: number) => number, width = 640, padding = 0) => {
    const bytesPerRow = width + padding;
    const luma = Uint8Array.from({ length: bytesPerRow * 480 }, (_, i) =>
      pixelAt(i % bytesPerRow, Math.floor(i / bytesPerRow)),
    );
    return FrameQuality.fromLuma(luma, 480, bytesPerRow, width);
  };
  expect(quality(() => 100)).toEqual({ brightness: 100, sharpness: 0 });
  // Sampled columns are multiples of 8 and therefore even, so each sample is 0 and its right
  // neighbour 255.
  expect(quality((column) => (column % 2) * 255)).toEqual({ brightness: 0, sharpness: 255 });
  expect(quality((_, row) => (row % 8 ? 0 : 50))).toEqual({ brightness: 50, sharpness: 0 });
  // What pads the rows is no part of the picture.
  expect(quality((column) => (column < 633 ? 10 : 255), 633, 7)).toEqual({ brightness: 10, sharpness: 0 });
  // A single column has no neighbour to compare with, so nothing is sampled and the result is zero
  // instead of NaN.
  expect(quality(() => 100, 1)).toEqual({ brightness: 0, sharpness: 0 });
});
