import { type RefObject, useEffect } from 'react';
import { useLatest } from '~/core/utils/useLatest';
import { speedAtEnd } from './speedAtEnd';

/** How far a finger moves before it pulls. */
const SLOP = 8;
/** How fast, in pixels per millisecond, it leaves over any distance. */
const FLING = 0.7;

/** Lets a box follow a finger that pulls it down; far or fast enough, it asks to leave. */
export function usePullDown(target: RefObject<HTMLElement | null>, onPulledOff: () => void): void {
  const pulledOff = useLatest(onPulledOff);
  useEffect(() => {
    const box = target.current;
    if (!box) return;
    let start: PointerEvent | undefined;
    let moves: PointerEvent[] = [];
    let pulling = false;
    const distance = (event: PointerEvent) => (start ? Math.max(0, event.clientY - start.clientY) : 0);

    const down = (event: PointerEvent) => {
      start = event.isPrimary && event.button === 0 && !isTaken(event.target as Element, box) ? event : undefined;
      moves = [event];
    };
    const move = (event: PointerEvent) => {
      if (!start) return;
      moves.push(event);
      const sideways = Math.abs(event.clientX - start.clientX);
      if (!pulling && distance(event) < Math.max(SLOP, sideways)) return;
      pulling = true;
      box.dataset.pulled = '';
      box.setPointerCapture(event.pointerId);
      box.style.translate = `0 ${distance(event)}px`;
    };
    const up = (event: PointerEvent) => {
      const far = distance(event) > box.offsetHeight / 2;
      if (pulling && event.type === 'pointerup' && (far || speedAtEnd(moves, event, 'clientY') > FLING)) pulledOff();
      start = undefined;
      pulling = false;
      // By then it is on its way out, unless somebody held it back.
      requestAnimationFrame(() => {
        if (box.closest('[data-covered]')) return;
        delete box.dataset.pulled;
        box.style.translate = '';
      });
    };
    const keepFromScrolling = (event: TouchEvent) => {
      if (pulling && event.cancelable) event.preventDefault();
    };

    const listening = new AbortController();
    const { signal } = listening;
    box.addEventListener('pointerdown', down, { signal });
    box.addEventListener('pointermove', move, { signal });
    box.addEventListener('pointerup', up, { signal });
    box.addEventListener('pointercancel', up, { signal });
    box.addEventListener('touchmove', keepFromScrolling, { signal, passive: false });
    return () => listening.abort();
  }, [target]);
}

/** Whether something under the finger has its own use for the movement, or `data-locked` forbids it. */
function isTaken(from: Element, box: Element): boolean {
  if (box.querySelector('[data-locked]')) return true;
  const own = [...box.querySelectorAll('*')].filter((element) => element.contains(from));
  return own.some((element) => {
    const { overflowY, touchAction } = getComputedStyle(element);
    const scrolls = (overflowY === 'auto' || overflowY === 'scroll') && element.scrollHeight > element.clientHeight;
    return scrolls || touchAction === 'none' || element.matches('input, textarea');
  });
}
