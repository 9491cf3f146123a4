import { cdp } from 'vitest/browser';
import type { Point } from '~/core/utils/Rect';

/** From one step of a finger to the next, however long the machine takes: how fast it is decides what it does. */
const STEP_MS = 16;

/**
 * Moves a finger over the page, real enough for the browser to scroll. The returned function lifts it, at once or after
 * a rest.
 */
export const touch = (...path: readonly Point[]) => touchWithAll(...path.map((point) => [point]));

/** Moves several fingers over the page: where they all are, step by step. */
export async function touchWithAll(
  ...path: readonly (readonly Point[])[]
): Promise<(options?: { restMs?: number }) => Promise<void>> {
  const frame = window.frameElement?.getBoundingClientRect();
  let time = performance.timeOrigin + performance.now();
  const send = async (type: 'touchStart' | 'touchMove' | 'touchEnd', fingers: readonly Point[] = []) => {
    const touchPoints = fingers.map(({ x, y }, id) => ({ x: (frame?.x ?? 0) + x, y: (frame?.y ?? 0) + y, id }));
    await cdp().send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: time / 1_000 });
    time += STEP_MS;
  };
  await send('touchStart', path[0]);
  for (const fingers of path) await send('touchMove', fingers);
  return ({ restMs = 0 } = {}) => {
    time += restMs;
    return send('touchEnd');
  };
}
