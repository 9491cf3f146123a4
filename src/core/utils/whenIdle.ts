/** Runs it once nobody waits for the page. Some browsers can't tell when that is; there it runs at the next opportunity. */
export function whenIdle(work: () => void): void {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(work, { timeout: 1_000 });
  else setTimeout(work);
}
