const PATIENCE = { timeout: 1_000 };

/** Runs it once the page has nothing to do. Some browsers can't tell; there it runs at the next opportunity. */
export function whenIdle(work: () => void): void {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(work, PATIENCE);
  else setTimeout(work);
}

/** Until the page has nothing to do. */
export const idle = () => new Promise<void>((resolve) => whenIdle(resolve));
