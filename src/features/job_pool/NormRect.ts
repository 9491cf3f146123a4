import { clamp } from '~/core/utils/clamp';
import { type Point, Rect, type Size } from '~/core/utils/Rect';

/** A part of an upright picture, each edge from 0 to 1 of its width or height. */
export type NormRect = Rect;

const LEAST = 0.02;

const part = (position: number, length: number) => clamp(position / length, 0, 1);

export const NormRect = {
  /** Between two points on a picture that is shown in this size. */
  fromCorners: (a: Point, b: Point, { width, height }: Size): NormRect => ({
    left: part(Math.min(a.x, b.x), width),
    top: part(Math.min(a.y, b.y), height),
    right: part(Math.max(a.x, b.x), width),
    bottom: part(Math.max(a.y, b.y), height),
  }),

  /** Whether somebody meant to draw it: a tap moves the finger a little, too. */
  isMeant: (rect: NormRect): boolean => Rect.width(rect) >= LEAST && Rect.height(rect) >= LEAST,
};
