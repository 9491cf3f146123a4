import { type MouseEvent, useLayoutEffect, useRef } from 'react';

/** As much as may lie between the two halves of a double tap. */
const HASTY_MS = 300;

const CONTROL = 'button, a, label, [role], [tabindex]';

/**
 * Keeps a tap that was on its way when something else took the place of what it was meant for from choosing anything there:
 * another page, sheet or dialog that came to the top, or what moved up once the control tapped last was gone. A mouse
 * counts its clicks; for a finger only the time tells.
 */
export function useHastyTaps(top: unknown) {
  const former = useRef(top);
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  const tapped = useRef<Element | null>(null);
  const tappedAt = useRef(Number.NEGATIVE_INFINITY);
  useLayoutEffect(() => {
    // Before the first page there was nothing to tap.
    if (former.current !== undefined && former.current !== top) changedAt.current = performance.now();
    former.current = top;
  }, [top]);
  return (event: MouseEvent) => {
    const { nativeEvent, detail, timeStamp, target } = event;
    const byFinger = nativeEvent instanceof PointerEvent && nativeEvent.pointerType === 'touch';
    if (tapped.current?.isConnected === false) changedAt.current = Math.max(changedAt.current, tappedAt.current);
    tappedAt.current = timeStamp;
    if (timeStamp - changedAt.current > HASTY_MS || !(byFinger || detail > 1)) {
      tapped.current = target instanceof Element ? target.closest(CONTROL) : null;
      return;
    }
    event.preventDefault();
    event.stopPropagation();
  };
}
