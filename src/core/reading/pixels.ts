import { Tensor } from 'onnxruntime-web/wasm';
import type { Size } from '~/core/utils/Rect';
import type { TiltedBox } from './TiltedBox';

export type Raster = ImageBitmap | VideoFrame | OffscreenCanvas;

export const sizeOf = (picture: Raster): Size =>
  picture instanceof VideoFrame
    ? { width: picture.displayWidth, height: picture.displayHeight }
    : { width: picture.width, height: picture.height };

/** For blue, green and red, the order in which the networks learned them. */
export interface Colours {
  readonly mean: readonly [number, number, number];
  readonly spread: readonly [number, number, number];
}

const context = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })!;

/** What lies in the box, upright and scaled to this size: red, green, blue and opacity of each pixel. */
export function pixelsOf(picture: Raster, box: TiltedBox, width: number, height: number): Uint8ClampedArray {
  const { canvas } = context;
  canvas.width = width;
  canvas.height = height;
  context.imageSmoothingQuality = 'medium';
  context.translate(width / 2, height / 2);
  context.scale(width / box.width, height / box.height);
  context.rotate(-box.angle);
  context.drawImage(picture, -box.x, -box.y);
  return context.getImageData(0, 0, width, height).data;
}

/** Used again for each picture: what is thrown away takes memory for a while. */
let room = new Float32Array(0);

/** Pixels as the networks take them, until the next ones are asked for. */
export function tensorOf(pixels: Uint8ClampedArray, width: number, colours: Colours): Tensor {
  const area = pixels.length / 4;
  if (room.length < 3 * area) room = new Float32Array(3 * area);
  const values = room.subarray(0, 3 * area);
  for (const [channel, mean] of colours.mean.entries()) {
    const factor = 1 / (255 * colours.spread[channel]!);
    const offset = mean / colours.spread[channel]!;
    for (let i = 0; i < area; i++) values[channel * area + i] = pixels[4 * i + 2 - channel]! * factor - offset;
  }
  return new Tensor('float32', values, [1, 3, area / width, width]);
}
