import { clamp } from '~/core/utils/clamp';
import { Rect, type Size } from '~/core/utils/Rect';

const RING = 6;
const EDGE = 2;
const GAP = 12;
/** Beside the spotlight, a card lower than this one is no use. */
const LEAST_ROOM = 168;

/** The hole in the dark around what is explained. */
export function tourSpotlight(part: Rect, { width, height }: Size): Rect {
  const left = Math.max(EDGE, part.left - RING);
  const top = Math.max(EDGE, part.top - RING);
  return {
    left,
    top,
    right: Math.max(left, Math.min(part.right + RING, width - EDGE)),
    bottom: Math.max(top, Math.min(part.bottom + RING, height - EDGE)),
  };
}

const roomBelow = (spotlight: Rect, area: Rect) => area.bottom - spotlight.bottom - GAP;
const roomAbove = (spotlight: Rect, area: Rect) => spotlight.top - GAP - area.top;

/** How high the card of a step may be: as the better side of the spotlight allows, else over it. */
export function tourCardLimit(spotlight: Rect, area: Rect): number {
  const room = Math.max(roomBelow(spotlight, area), roomAbove(spotlight, area));
  return room < LEAST_ROOM ? Rect.height(area) : room;
}

function besides(spotlight: Rect, area: Rect, height: number): number {
  const [below, above] = [roomBelow(spotlight, area), roomAbove(spotlight, area)];
  if (height <= below) return spotlight.bottom + GAP;
  if (height <= above) return spotlight.top - GAP - height;
  return below >= above ? area.bottom - height : area.top;
}

/** Where the card of a step stands: below the spotlight, else above it, and inside the area in any case. */
export function placeTourCard(spotlight: Rect, area: Rect, { width, height }: Size): { left: number; top: number } {
  return {
    left: clamp(Rect.centerX(spotlight) - width / 2, area.left, area.right - width),
    top: clamp(besides(spotlight, area, height), area.top, area.bottom - height),
  };
}
