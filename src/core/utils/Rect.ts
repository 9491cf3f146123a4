export interface Size {
  readonly width: number;
  readonly height: number;
}

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** Edges in whatever the picture or the view is measured in; "top" is the smaller of the two heights. */
export interface Rect {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

export const Rect = {
  width: (rect: Rect): number => rect.right - rect.left,
  height: (rect: Rect): number => rect.bottom - rect.top,
  area: (rect: Rect): number => Rect.width(rect) * Rect.height(rect),
  centerX: (rect: Rect): number => (rect.left + rect.right) / 2,
  centerY: (rect: Rect): number => (rect.top + rect.bottom) / 2,
  isEmpty: (rect: Rect): boolean => rect.left >= rect.right || rect.top >= rect.bottom,

  commonArea(a: Rect, b: Rect): number {
    const width = Math.min(a.right, b.right) - Math.max(a.left, b.left);
    const height = Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top);
    return Math.max(0, width) * Math.max(0, height);
  },

  /** Rectangles that only touch do not overlap. */
  overlaps: (a: Rect, b: Rect): boolean => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom,
};
