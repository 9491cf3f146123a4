import { cdp } from 'vitest/browser';

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Moves a finger over the page, real enough for the browser to scroll. The returned function lifts it. */
export async function touch(...path: readonly Point[]): Promise<() => Promise<void>> {
  const frame = window.frameElement?.getBoundingClientRect();
  const send = async (type: 'touchStart' | 'touchMove' | 'touchEnd', point?: Point) => {
    const touchPoints = point ? [{ x: (frame?.x ?? 0) + point.x, y: (frame?.y ?? 0) + point.y }] : [];
    await cdp().send('Input.dispatchTouchEvent', { type, touchPoints });
  };
  await send('touchStart', path[0]);
  for (const point of path) await send('touchMove', point);
  return () => send('touchEnd');
}
