import { type RefObject, useEffect, useState } from 'react';
import { attempt } from '~/core/utils/attempt';
import { whenIdle } from '~/core/utils/idle';
import { scrollerOf } from '~/core/utils/scrollerOf';
import { useLatest } from '~/core/utils/useLatest';

/** "armed": far enough that letting go loads anew. */
export type PullStatus = 'drag' | 'armed' | 'refresh';

/** How far to pull, of the height of what scrolls. */
const FAR_ENOUGH = 1 / 6;

/** Follows a finger that pulls down what scrolls around the element, from its very top. */
export function usePullToRefresh(
  element: RefObject<HTMLElement | null>,
  onRefresh: () => unknown,
): PullStatus | undefined {
  const [status, setStatus] = useState<PullStatus>();
  const load = useLatest(onRefresh);
  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    const follow = (scroller: HTMLElement) => {
      let start: Touch | undefined;
      let current: PullStatus | undefined;
      const show = (next: PullStatus | undefined) => {
        current = next;
        setStatus(next);
      };

      const begin = ({ target, touches }: TouchEvent) => {
        if (!current) start = isAtTop(target as Element) ? touches[0] : undefined;
      };
      const move = (event: TouchEvent) => {
        const [touch] = event.touches;
        if (!start || !touch) return;
        const down = touch.clientY - start.clientY;
        const pulls = current || (event.cancelable && down > Math.abs(touch.clientX - start.clientX));
        if (!pulls) {
          start = undefined;
          return;
        }
        event.preventDefault();
        show(down >= scroller.clientHeight * FAR_ENOUGH ? 'armed' : 'drag');
      };
      const end = async ({ type }: TouchEvent) => {
        if (!start) return;
        start = undefined;
        const letGo = current === 'armed' && type === 'touchend';
        show(letGo ? 'refresh' : undefined);
        if (!letGo) return;
        // The list itself says what went wrong.
        await attempt(async () => load(), '[PullToRefresh] yenilenemedi: ');
        show(undefined);
      };

      scroller.addEventListener('touchstart', begin, { signal, passive: true });
      scroller.addEventListener('touchmove', move, { signal, passive: false });
      scroller.addEventListener('touchend', end, { signal });
      scroller.addEventListener('touchcancel', end, { signal });
    };
    // Nobody pulls at what is not there yet, and to look for what scrolls would hold up the page.
    whenIdle(() => {
      const scroller = !signal.aborted && scrollerOf(element.current);
      if (scroller) follow(scroller);
    });
    return () => listening.abort();
  }, [element]);
  return status;
}

function isAtTop(from: Element): boolean {
  for (let box: Element | null = from; box; box = box.parentElement) {
    if (box.scrollTop > 0) return false;
  }
  return true;
}
