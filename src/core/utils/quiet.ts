import { idle } from './idle';

/** After a tap a page opens, and after a letter comes the next one. */
const CALM_MS = 2_000;

let touchedAt = Number.NEGATIVE_INFINITY;
const touched = () => {
  touchedAt = performance.now();
};
for (const type of ['pointerdown', 'touchmove', 'wheel', 'keydown', 'input']) {
  globalThis.addEventListener?.(type, touched, { capture: true, passive: true });
}

/** Until the page has nothing to do, and nobody is using it either. */
export async function quiet(): Promise<void> {
  await idle();
  const restless = touchedAt + CALM_MS - performance.now();
  if (restless <= 0) return;
  await new Promise((resolve) => setTimeout(resolve, restless));
  await quiet();
}
