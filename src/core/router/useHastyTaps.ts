import { type MouseEvent as ReactMouseEvent, useLayoutEffect, useRef } from 'react';

/** As much as may lie between the two halves of a double tap. */
const HASTY_MS = 300;
/** As far as a finger strays between them, in pixels: half of what the smallest controls take. */
const SAME_SPOT = 24;

const CONTROL = 'a, button, input, label, summary, [role="button"]';

/** Then only time and place tell what belongs together: a mouse counts its clicks. */
const byFinger = (event: MouseEvent) => event instanceof PointerEvent && event.pointerType === 'touch';

function drop(event: MouseEvent | ReactMouseEvent): void {
  event.preventDefault();
  event.stopPropagation();
}

/** As long as the app does what somebody has just tapped for. */
let isTapping = false;

/**
 * Keeps a tap that was on its way when something else was `shown` from choosing anything there: another page, sheet or
 * dialog that came to the top, or photos that moved on for a new one. Whoever has taken the last one away by a tap has
 * seen what lies below, and means the next one.
 */
export function useHastyTaps(shown: readonly unknown[]) {
  const former = useRef(shown);
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  useLayoutEffect(() => {
    const before = former.current;
    former.current = shown;
    const wasThere = shown.every((part, i) => part === before[i]);
    const isExpected = wasThere && (isTapping || shown.length === before.length);
    // Before the first page there was nothing to tap.
    if (before.length > 0 && !isExpected) changedAt.current = performance.now();
  });
  return (event: ReactMouseEvent) => {
    const isHasty = event.timeStamp - changedAt.current <= HASTY_MS;
    if (isHasty && (event.detail > 1 || byFinger(event.nativeEvent))) drop(event);
  };
}

interface Tap {
  /** When a finger was last there. */
  at: number;
  readonly x: number;
  readonly y: number;
  readonly control: Element | null | undefined;
  hasActed: boolean;
}

let last: Tap | undefined;

/** Something has come of the last tap: another one on the same spot would mean something else. */
export function tapHasActed(): void {
  if (last) last.hasActed = true;
}

const controlAt = (x: number, y: number) => document.elementFromPoint(x, y)?.closest(CONTROL);

/**
 * Keeps the second half of a double tap from doing more than the first, whatever is tapped in the app. It counts only
 * as long as the same control lies there as it was, and the first has switched, saved or sent nothing: so each tap on a
 * "+" counts, however fast.
 */
export function stopSecondTaps(): () => void {
  const changes = new MutationObserver(tapHasActed);
  let isPressed = false;
  const onPress = () => {
    isPressed = true;
  };
  const onClick = (event: MouseEvent) => {
    // Keys and screen readers click without it, and so does a label on the control in it.
    if (!isPressed) return;
    isPressed = false;
    isTapping = true;
    setTimeout(() => {
      isTapping = false;
    });
    const { timeStamp: at, clientX: x, clientY: y, detail } = event;
    const isNear = last && at - last.at <= HASTY_MS && Math.hypot(x - last.x, y - last.y) <= SAME_SPOT;
    const isSecond = byFinger(event) ? isNear : detail > 1;
    if (last && isSecond && (last.hasActed || controlAt(last.x, last.y) !== last.control)) {
      last.at = at;
      drop(event);
      return;
    }
    last = { at, x, y, control: controlAt(x, y), hasActed: false };
    changes.disconnect();
    if (last.control) {
      changes.observe(last.control, { attributes: true, characterData: true, childList: true, subtree: true });
    }
  };
  const listening = new AbortController();
  const options = { signal: listening.signal, capture: true };
  addEventListener('pointerdown', onPress, options);
  addEventListener('click', onClick, options);
  addEventListener('change', tapHasActed, options);
  addEventListener('toggle', tapHasActed, options);
  return () => {
    listening.abort();
    changes.disconnect();
  };
}
