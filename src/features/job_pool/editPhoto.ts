import { clamp } from '~/core/utils/clamp';
import { Rect, type Size } from '~/core/utils/Rect';
import type { NormRect } from './NormRect';

/** In pixels. A smaller part of a picture is left as it is. */
const LEAST_COVERED = 4;
const LEAST_KEPT = 16;
/** How wide a patch of a mosaic is, unless that made more of them than this. */
const PATCH = 14;
const MOST_PATCHES = 10;

/** In whole pixels of the picture, and never empty. */
function inPixels(part: NormRect, { width, height }: Size): Rect {
  const left = clamp(Math.round(part.left * width), 0, width - 1);
  const top = clamp(Math.round(part.top * height), 0, height - 1);
  return {
    left,
    top,
    right: left + clamp(Math.round(Rect.width(part) * width), 1, width - left),
    bottom: top + clamp(Math.round(Rect.height(part) * height), 1, height - top),
  };
}

const isAtLeast = (rect: Rect, pixels: number) => Rect.width(rect) >= pixels && Rect.height(rect) >= pixels;

/** What to make unreadable; none when it is too small to hold anything. */
export function coveredPixels(blackout: NormRect, picture: Size): Rect | undefined {
  const rect = inPixels(blackout, picture);
  return isAtLeast(rect, LEAST_COVERED) ? rect : undefined;
}

/** What is left of the picture: all of it when the part is too small to be meant. */
export function keptPixels(crop: NormRect | undefined, picture: Size): Rect {
  const rect = crop && inPixels(crop, picture);
  return rect && isAtLeast(rect, LEAST_KEPT) ? rect : { left: 0, top: 0, right: picture.width, bottom: picture.height };
}

/** Gives each patch of the pixels their mean colour, so that no character can be told from another. */
export function makeMosaic({ data, width, height }: ImageData): void {
  const columns = clamp(Math.ceil(width / PATCH), 1, MOST_PATCHES);
  const rows = Math.max(1, Math.round((height * columns) / width));
  const patches = Array.from({ length: columns * rows }, () => [0, 0, 0, 0]);
  const patchOf = (pixel: number) => {
    const column = Math.floor(((pixel % width) * columns) / width);
    const row = Math.floor((Math.floor(pixel / width) * rows) / height);
    return patches[row * columns + column]!;
  };
  for (let pixel = 0; pixel < width * height; pixel++) {
    const sums = patchOf(pixel);
    for (const colour of [0, 1, 2]) sums[colour]! += data[4 * pixel + colour]!;
    sums[3]!++;
  }
  for (let pixel = 0; pixel < width * height; pixel++) {
    const [red, green, blue, count] = patchOf(pixel) as [number, number, number, number];
    data.set([red / count, green / count, blue / count], 4 * pixel);
  }
}
