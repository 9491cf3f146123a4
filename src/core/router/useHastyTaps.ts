import { type MouseEvent, useLayoutEffect, useRef } from 'react';

/** As much as may lie between the two halves of a double tap. */
const HASTY_MS = 300;

const CONTROL = 'button, a, label, [role], [tabindex]';

/**
 * Keeps a tap that was on its way when something else took the place of what it was meant for from choosing anything there:
 * another page, sheet or dialog that came to the top, a photo that moved on for a new one, or what moved up once the control
 * tapped last was gone. A mouse counts its clicks; for a finger only the time tells. `before` names what was there until now,
 * for something that takes another's place as it appears.
 */
export function useHastyTaps(shown: unknown, before = shown) {
  const former = useRef(before);
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  const tapped = useRef<Element | null>(null);
  const tappedAt = useRef(Number.NEGATIVE_INFINITY);
  useLayoutEffect(() => {
    // Before the first page there was nothing to tap.
    if (former.current !== undefined && former.current !== shown) changedAt.current = performance.now();
    former.current = shown;
  }, [shown]);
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
