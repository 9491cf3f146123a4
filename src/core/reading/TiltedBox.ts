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
  /** The upright rectangle around it. */
  bounds({ x, y, width, height, angle }: TiltedBox): Rect {
    const [cos, sin] = [Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))];
    const halfWidth = (width * cos + height * sin) / 2;
    const halfHeight = (width * sin + height * cos) / 2;
    return { left: x - halfWidth, top: y - halfHeight, right: x + halfWidth, bottom: y + halfHeight };
  },
};
