import type { Rect } from '~/core/utils/Rect';

/** A box around a centre, turned clockwise by `angle` (in radians). */
export interface TiltedBox {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly angle: number;
}

export const TiltedBox = {
  /** Text that runs up or down, as on a photo taken sideways, is found but can't be read. */
  isLevel: ({ width, height }: TiltedBox): boolean => width >= height * 0.8,

  /** The upright rectangle around it. */
  bounds({ x, y, width, height, angle }: TiltedBox): Rect {
    const [cos, sin] = [Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))];
    const halfWidth = (width * cos + height * sin) / 2;
    const halfHeight = (width * sin + height * cos) / 2;
    return { left: x - halfWidth, top: y - halfHeight, right: x + halfWidth, bottom: y + halfHeight };
  },

  /** The box at this distance from the middle of the left side; all measures are in parts of the height. */
  beside({ x, y, width, height, angle }: TiltedBox, other: Omit<TiltedBox, 'angle'>): TiltedBox {
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const [along, across] = [other.x * height - width / 2, other.y * height];
    return {
      x: x + along * cos - across * sin,
      y: y + along * sin + across * cos,
      width: other.width * height,
      height: other.height * height,
      angle,
    };
  },

  /**
   * The whole line, when one box is a part of it that was found apart: in the row of the other one, and overlapping.
   */
  joined(a: TiltedBox, b: TiltedBox): TiltedBox | undefined {
    if (!TiltedBox.isLevel(a) || !TiltedBox.isLevel(b)) return undefined;
    const [line, part] = a.width > b.width ? [a, b] : [b, a];
    const [cos, sin] = [Math.cos(line.angle), Math.sin(line.angle)];
    const [byX, byY] = [part.x - line.x, part.y - line.y];
    const [along, across] = [byX * cos + byY * sin, byY * cos - byX * sin];
    // Of a single character, often no more than the middle is found.
    const reach = (part.width + Math.max(0, line.height - part.height)) / 2;
    const inRow = Math.abs(across) < line.height / 4 && part.height < line.height * 1.6;
    if (!inRow || Math.abs(along) > line.width / 2 + reach) return undefined;
    const left = Math.min(-line.width / 2, along - reach);
    const right = Math.max(line.width / 2, along + reach);
    const middle = (left + right) / 2;
    return { ...line, x: line.x + middle * cos, y: line.y + middle * sin, width: right - left };
  },

  /** Whether the other's centre lies within. */
  contains({ x, y, width, height, angle }: TiltedBox, other: TiltedBox): boolean {
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const [byX, byY] = [other.x - x, other.y - y];
    return Math.abs(byX * cos + byY * sin) < width / 2 && Math.abs(byY * cos - byX * sin) < height / 2;
  },
};
