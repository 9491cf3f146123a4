import { Tensor } from 'onnxruntime-web/wasm';
import type { Size } from '~/core/utils/Rect';
import { keptRoom } from './keptRoom';
import type { TiltedBox } from './TiltedBox';

export type Raster = ImageBitmap | VideoFrame | OffscreenCanvas;

/** A picture as it looks once it was turned clockwise by so many right angles. Nothing of it is drawn anew. */
export interface Turned {
  readonly raster: Raster;
  readonly quarters: number;
}

export function sizeOf(picture: Raster | Turned): Size {
  if ('raster' in picture) {
    const { width, height } = sizeOf(picture.raster);
    return picture.quarters % 2 === 0 ? { width, height } : { width: height, height: width };
  }
  return picture instanceof VideoFrame
    ? { width: picture.displayWidth, height: picture.displayHeight }
    : { width: picture.width, height: picture.height };
}

/** For blue, green and red, the order in which the networks learned them. */
export interface Colours {
  readonly mean: readonly [number, number, number];
  readonly spread: readonly [number, number, number];
}

const context = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })!;

/** What lies in the box, upright and scaled to this size: red, green, blue and opacity of each pixel. */
export function pixelsOf(picture: Raster | Turned, box: TiltedBox, width: number, height: number): Uint8ClampedArray {
  const { canvas } = context;
  canvas.width = width;
  canvas.height = height;
  context.imageSmoothingQuality = 'medium';
  context.translate(width / 2, height / 2);
  context.scale(width / box.width, height / box.height);
  context.rotate(-box.angle);
  context.translate(-box.x, -box.y);
  const { raster, quarters } = 'raster' in picture ? picture : { raster: picture, quarters: 0 };
  const [now, before] = [sizeOf(picture), sizeOf(raster)];
  context.translate(now.width / 2, now.height / 2);
  context.rotate((quarters * Math.PI) / 2);
  context.drawImage(raster, -before.width / 2, -before.height / 2);
  return context.getImageData(0, 0, width, height).data;
}

const roomFor = keptRoom();

/** Pixels as the networks take them, until the next ones are asked for. */
export function tensorOf(pixels: Uint8ClampedArray, width: number, colours: Colours): Tensor {
  const area = pixels.length / 4;
  const values = roomFor(3 * area);
  for (const [channel, mean] of colours.mean.entries()) {
    const factor = 1 / (255 * colours.spread[channel]!);
    const offset = mean / colours.spread[channel]!;
    for (let i = 0; i < area; i++) values[channel * area + i] = pixels[4 * i + 2 - channel]! * factor - offset;
  }
  return new Tensor('float32', values, [1, 3, area / width, width]);
}
