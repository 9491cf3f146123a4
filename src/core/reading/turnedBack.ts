import type { Rect, Size } from '~/core/utils/Rect';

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
