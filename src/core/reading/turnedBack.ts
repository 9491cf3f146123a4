import type { Rect, Size } from '~/core/utils/Rect';
import { type Raster, sizeOf } from './pixels';

/** The picture, turned clockwise by so many right angles. */
export function turned(picture: Raster, quarters: number): Raster {
  if (quarters === 0) return picture;
  const { width, height } = sizeOf(picture);
  const canvas = quarters % 2 === 0 ? new OffscreenCanvas(width, height) : new OffscreenCanvas(height, width);
  const context = canvas.getContext('2d')!;
  context.translate(canvas.width / 2, canvas.height / 2);
  context.rotate((quarters * Math.PI) / 2);
  context.drawImage(picture, -width / 2, -height / 2);
  return canvas;
}

/** Where in the picture, of this size, lies what was found there once it was turned. */
export function turnedBack(found: Rect, quarters: number, { width, height }: Size): Rect {
  const { left, top, right, bottom } = found;
  const places = [
    found,
    { left: top, top: height - right, right: bottom, bottom: height - left },
    { left: width - right, top: height - bottom, right: width - left, bottom: height - top },
    { left: width - bottom, top: left, right: width - top, bottom: right },
  ];
  return places[quarters]!;
}
