/*
 * Builds VideoFrames from raw bytes and checks that quality is measured only for formats that
 * begin with luminance.
 */
import { expect, test } from 'vitest';
import { CameraFrameInput } from './CameraFrameInput';

const [width, height] = [64, 48];

test.each([
  ['I420', 1.5, { brightness: 80, sharpness: 0 }],
  ['NV12', 1.5, { brightness: 80, sharpness: 0 }],
  ['RGBA', 4, undefined],
] as const)(
  'a frame in %s is read, and judged where its luminance is known',
  async (format, bytesPerPixel, quality) => {
    // The second fill overwrites the first 64 × 48 bytes with 80; a brightness of exactly 80
    // proves that the 200s behind them were not sampled.
    const pixels = new Uint8Array(width * height * bytesPerPixel).fill(200).fill(80, 0, width * height);
    const frame = new VideoFrame(pixels, { format, codedWidth: width, codedHeight: height, timestamp: 0 });
    expect(await CameraFrameInput.from(frame)).toEqual({ image: frame, size: { width, height }, quality });
    frame.close();
  },
);
