const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));
const idle = () => new Promise((resolve) => requestIdleCallback(resolve));

/**
 * All has happened that waits for nothing from outside: promises have run on, and a page has drawn what has changed. In
 * Node.js that holds for whole requests to the backend of a test, too; in a page, `atRest` of its session waits for
 * them.
 */
export async function settled(): Promise<void> {
  if (!globalThis.requestIdleCallback) return new Promise((resolve) => setTimeout(resolve));
  await nextFrame();
  await idle();
}
