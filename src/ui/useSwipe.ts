import { type PointerEvent as ReactPointerEvent, type RefObject, useRef, useState } from 'react';
import { speedAtEnd } from './speedAtEnd';

/** How far a finger moves before it is clear where it is going. */
const SLOP = 8;
/** How much of its width a box has to be moved. */
const FAR_ENOUGH = 0.4;
/** How fast, in pixels per millisecond, is enough over any distance. */
const FLING = 0.7;

export type Side = 'left' | 'right';

interface Finger {
  /** Where the box begins to follow. */
  readonly start: PointerEvent;
  /** None until the finger has gone sideways. */
  readonly side?: Side;
  readonly moves: PointerEvent[];
}

function headingOf(start: PointerEvent, event: PointerEvent): Side | 'elsewhere' | undefined {
  const across = event.clientX - start.clientX;
  const along = Math.abs(event.clientY - start.clientY);
  if (Math.max(Math.abs(across), along) < SLOP) return undefined;
  if (along >= Math.abs(across)) return 'elsewhere';
  return across < 0 ? 'left' : 'right';
}

/**
 * Lets a box follow a finger sideways, where there is something to do at that side. Swiped far or fast enough, the box
 * goes all the way, does it, and comes back once that is done.
 */
export function useSwipe(box: RefObject<HTMLElement | null>, actions: Partial<Record<Side, () => unknown>>) {
  const finger = useRef<Finger>(undefined);
  /** Where the box is away from its place, and so what lies below is seen. */
  const [side, setSide] = useState<Side>();

  const slideTo = async (translate: string) => {
    if (!box.current) return;
    delete box.current.dataset.held;
    box.current.style.translate = translate;
    await Promise.allSettled(box.current.getAnimations().map(({ finished }) => finished));
  };

  const onPointerDown = ({ nativeEvent: event }: ReactPointerEvent) => {
    if (event.isPrimary) finger.current = event.button === 0 && !side ? { start: event, moves: [] } : undefined;
  };

  const onPointerMove = ({ nativeEvent: event }: ReactPointerEvent) => {
    if (!finger.current || !box.current || !event.isPrimary) return;
    const { start, side: towards, moves } = finger.current;
    if (towards) {
      moves.push(event);
      const across = event.clientX - start.clientX;
      box.current.style.translate = `${towards === 'left' ? Math.min(0, across) : Math.max(0, across)}px`;
      return;
    }
    const heading = headingOf(start, event);
    if (!heading) return;
    if (heading === 'elsewhere' || !actions[heading]) {
      finger.current = undefined;
      return;
    }
    finger.current = { start: event, side: heading, moves: [event] };
    box.current.dataset.held = '';
    box.current.setPointerCapture(event.pointerId);
    setSide(heading);
  };

  const onPointerEnd = async ({ nativeEvent: event }: ReactPointerEvent) => {
    if (!finger.current || !box.current || !event.isPrimary) return;
    const { start, side: towards, moves } = finger.current;
    finger.current = undefined;
    if (!towards) return;
    const sign = towards === 'left' ? -1 : 1;
    const isFar = sign * (event.clientX - start.clientX) > FAR_ENOUGH * box.current.offsetWidth;
    const speed = sign * speedAtEnd(moves, event, 'clientX');
    // Whoever flings it back has thought better of it.
    const isMeant = speed > FLING || (isFar && speed > -FLING);
    if (event.type === 'pointerup' && isMeant) {
      await Promise.allSettled([slideTo(`${sign * 100}%`), (async () => actions[towards]?.())()]);
    }
    await slideTo('');
    setSide(undefined);
  };

  return {
    side,
    handlers: { onPointerDown, onPointerMove, onPointerUp: onPointerEnd, onPointerCancel: onPointerEnd },
  };
}
