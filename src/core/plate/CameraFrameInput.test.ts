/*
 * Checks how a camera frame becomes input for reading: the turn that sets it upright, the size
 * after that turn, the frames that are refused, and the two quality figures. The pictures are
 * built by formula, so each expected value can be worked out by hand.
 */
import { expect, test } from 'vitest';
import { CameraFrameInput, type DeviceOrientation } from './CameraFrameInput';
import { FrameQuality } from './FrameQuality';

// The phone's turn is subtracted for the back camera and added for the front one, modulo 360: 90 -
// 270 + 360 = 180, and 270 + 90 = 360, which becomes 0.
test.each([
  ['back', 90, 'portraitUp', 90],
  ['back', 90, 'landscapeLeft', 0],
  ['back', 90, 'landscapeRight', 180],
  ['front', 270, 'landscapeLeft', 0],
  ['front', 270, 'portraitUp', 270],
] as const)('a frame of the %s camera at %d, phone in %s, is turned by %d', (lens, sensor, orientation, rotation) => {
  const frame = { format: 'nv21', width: 16, height: 8, planes: [{ bytes: new Uint8Array(192), bytesPerRow: 16 }] };
  const camera = { lensDirection: lens, sensorOrientation: sensor };
  const input = CameraFrameInput.from(frame, camera, orientation);
  expect(input?.image.rotation).toBe(rotation);
  expect(input?.size).toEqual(rotation % 180 ? { width: 8, height: 16 } : { width: 16, height: 8 });
});

test('other frames are not read', () => {
  const plane = { bytes: new Uint8Array(192), bytesPerRow: 16 };
  const frame = { format: 'nv21', width: 16, height: 8, planes: [plane] };
  const from = (changes: object, sensorOrientation = 90, orientation: DeviceOrientation = 'portraitUp') =>
    CameraFrameInput.from({ ...frame, ...changes }, { lensDirection: 'back', sensorOrientation }, orientation);
  // One refusal each: wrong format, two planes, no plane, and a sensor angle that is no quarter
  // turn.
  expect([from({ format: 'jpeg' }), from({ planes: [plane, plane] }), from({ planes: [] }), from({}, 45)]).toEqual(
    Array(4).fill(undefined),
  );
});

test('brightness and sharpness come from every eighth pixel and its neighbour', () => {
  const quality = (pixelAt: (column: number, row: number) => number, width = 640, padding = 0) => {
    const bytesPerRow = width + padding;
    const luma = Uint8Array.from({ length: bytesPerRow * 480 }, (_, i) =>
      pixelAt(i % bytesPerRow, Math.floor(i / bytesPerRow)),
    );
    return FrameQuality.fromLuma(luma, 480, bytesPerRow, width);
  };
  expect(quality(() => 100)).toEqual({ brightness: 100, sharpness: 0 });
  // Sampled columns are even and hence 0, while their right neighbours are 255.
  expect(quality((column) => (column % 2) * 255)).toEqual({ brightness: 0, sharpness: 255 });
  expect(quality((_, row) => (row % 8 ? 0 : 50))).toEqual({ brightness: 50, sharpness: 0 });
  // What pads the rows is no part of the picture.
  expect(quality((column) => (column < 633 ? 10 : 255), 633, 7)).toEqual({ brightness: 10, sharpness: 0 });
  // A single column has no neighbour to compare with, so even the brightness stays 0.
  expect(quality(() => 100, 1)).toEqual({ brightness: 0, sharpness: 0 });
});
