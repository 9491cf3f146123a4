const PATIENCE = { timeout: 1_000 };

/**
 * Runs it once the page has nothing to do, and lets it ask whether that is still so. Some browsers can't tell; there it
 * runs at the next opportunity.
 */
export function whenIdle(work: (hasTime: () => boolean) => void): void {
  if (!('requestIdleCallback' in globalThis)) setTimeout(work, 0, () => false);
  else requestIdleCallback((idle) => work(() => idle.timeRemaining() > 0), PATIENCE);
}

/** Until the page has nothing to do. */
export const idle = () => new Promise<void>((resolve) => whenIdle(() => resolve()));
