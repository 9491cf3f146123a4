import { type SyntheticEvent, useRef, useState } from 'react';

/** How long after a touch, a key or a turn of the wheel a scroll still counts as the user's. */
const INPUT_MS = 150;

/**
 * Whether the user last scrolled up, true until the first scroll and again on another `page`. What code scrolls does
 * not count, nor do lists that run sideways. Put `listeners` on a box around the page.
 */
export function useScrolledUp(page: unknown) {
  const [scrolledUp, setScrolledUp] = useState(true);
  const [lastPage, setLastPage] = useState(page);
  if (lastPage !== page) {
    setLastPage(page);
    setScrolledUp(true);
  }

  const lastInput = useRef(0);
  const tops = useRef(new WeakMap<Element, number>());
  const onInput = ({ timeStamp }: SyntheticEvent) => {
    lastInput.current = timeStamp;
  };
  const onScrollCapture = ({ target, timeStamp }: SyntheticEvent) => {
    const box = target as Element;
    const way = box.scrollTop - (tops.current.get(box) ?? 0);
    tops.current.set(box, box.scrollTop);
    if (way === 0 || timeStamp - lastInput.current > INPUT_MS) return;
    // A list that was pushed glides on by itself.
    lastInput.current = timeStamp;
    setScrolledUp(way < 0);
  };
  const listeners = {
    onWheelCapture: onInput,
    onTouchMoveCapture: onInput,
    onKeyDownCapture: onInput,
    onScrollCapture,
  };
  return { scrolledUp, listeners };
}
