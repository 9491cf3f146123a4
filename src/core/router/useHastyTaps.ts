import { type MouseEvent, useLayoutEffect, useRef } from 'react';

/** As much as may lie between the two halves of a double tap. */
const HASTY_MS = 300;

/**
 * Keeps a tap that was on its way when another page, sheet or dialog came to the top from choosing anything there: it was
 * meant for what lay there before. A mouse counts its clicks; for a finger only the time tells.
 */
export function useHastyTaps(top: unknown) {
  const former = useRef(top);
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  useLayoutEffect(() => {
    // Before the first page there was nothing to tap.
    if (former.current !== undefined && former.current !== top) changedAt.current = performance.now();
    former.current = top;
  }, [top]);
  return (event: MouseEvent) => {
    const { nativeEvent, detail, timeStamp } = event;
    const byFinger = nativeEvent instanceof PointerEvent && nativeEvent.pointerType === 'touch';
    if (timeStamp - changedAt.current > HASTY_MS || !(byFinger || detail > 1)) return;
    event.preventDefault();
    event.stopPropagation();
  };
}
