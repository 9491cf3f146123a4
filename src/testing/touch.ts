import { cdp } from 'vitest/browser';
import type { Point } from '~/core/utils/Rect';

/** Moves a finger over the page, real enough for the browser to scroll. The returned function lifts it. */
export const touch = (...path: readonly Point[]) => touchWithAll(...path.map((point) => [point]));

/** The same with several fingers: where they all are, step by step. */
export async function touchWithAll(...path: readonly (readonly Point[])[]): Promise<() => Promise<void>> {
  const frame = window.frameElement?.getBoundingClientRect();
  const send = async (type: 'touchStart' | 'touchMove' | 'touchEnd', fingers: readonly Point[] = []) => {
    const touchPoints = fingers.map(({ x, y }, id) => ({ x: (frame?.x ?? 0) + x, y: (frame?.y ?? 0) + y, id }));
    await cdp().send('Input.dispatchTouchEvent', { type, touchPoints });
  };
  await send('touchStart', path[0]);
  for (const fingers of path) await send('touchMove', fingers);
  return () => send('touchEnd');
}
