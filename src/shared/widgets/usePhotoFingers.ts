import { type PointerEvent as ReactPointerEvent, type RefObject, useLayoutEffect, useRef } from 'react';
import { clamp } from '~/core/utils/clamp';
import type { Point } from '~/core/utils/Rect';
import { speedAtEnd } from '~/ui/speedAtEnd';
import { followFingers, middleOf, type PictureView, WHOLE_PICTURE } from './pictureView';

/** How much of its width a photo is pulled aside before the next one takes its place. */
const FAR_ENOUGH = 0.35;
/** How fast, in pixels per millisecond, is enough over any distance. */
const FLING = 0.4;
/** Below it nobody meant to enlarge anything. */
const LEAST_ENLARGED = 1.05;

interface PhotoFingersOptions {
  /** All photos side by side. */
  track: RefObject<HTMLElement | null>;
  /** The one in sight. */
  shown: RefObject<HTMLElement | null>;
  index: number;
  last: number;
  onTurned: (index: number) => void;
  /** How many times its size a photo may grow. */
  largest?: number;
}

/**
 * One finger pulls the next photo in, two enlarge this one; once it is larger, one finger moves it about. The browser's
 * own scrolling would take the first finger away before the second comes.
 */
export function usePhotoFingers({ track, shown, index, last, onTurned, largest }: PhotoFingersOptions) {
  const fingers = useRef(new Map<number, Point>());
  const moves = useRef<PointerEvent[]>([]);
  const view = useRef<PictureView>(WHOLE_PICTURE);
  const pulled = useRef(0);

  const draw = () => {
    const { scale, x, y } = view.current;
    if (shown.current) shown.current.style.transform = scale === 1 ? '' : `translate(${x}px, ${y}px) scale(${scale})`;
    if (track.current) track.current.style.translate = `calc(${-100 * index}% + ${pulled.current}px)`;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another photo begins anew
  useLayoutEffect(() => {
    const photo = shown.current;
    view.current = WHOLE_PICTURE;
    pulled.current = 0;
    draw();
    return () => void photo?.style.removeProperty('transform');
  }, [index]);

  const pointOf = ({ currentTarget, clientX, clientY }: ReactPointerEvent): Point => {
    const { left, top, width, height } = currentTarget.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  };
  /** Nothing comes in beside the first and the last one. */
  const pull = (by: number) => {
    const [least, most] = [index === last ? 0 : -Infinity, index === 0 ? 0 : Infinity];
    pulled.current = clamp(pulled.current + by, least, most);
  };

  const onPointerDown = (event: ReactPointerEvent) => {
    if (event.button !== 0 || (event.target as Element).closest('button')) return;
    event.currentTarget.setPointerCapture(event.pointerId);
    fingers.current.set(event.pointerId, pointOf(event));
    moves.current = [];
    track.current?.setAttribute('data-held', '');
  };
  const onPointerMove = (event: ReactPointerEvent) => {
    if (!fingers.current.has(event.pointerId)) return;
    const before = [...fingers.current.values()];
    fingers.current.set(event.pointerId, pointOf(event));
    const after = [...fingers.current.values()];
    if (after.length === 1 && view.current.scale === 1) {
      moves.current.push(event.nativeEvent);
      pull(middleOf(after).x - middleOf(before).x);
    } else {
      const { clientWidth: width, clientHeight: height } = event.currentTarget;
      pulled.current = 0;
      view.current = followFingers(view.current, before, after, { width, height }, largest);
    }
    draw();
  };
  const onPointerEnd = (event: ReactPointerEvent) => {
    if (!fingers.current.delete(event.pointerId) || fingers.current.size > 0) return;
    track.current?.removeAttribute('data-held');
    const towards = Math.sign(pulled.current);
    const speed = towards * speedAtEnd(moves.current, event.nativeEvent, 'clientX');
    const isFar = Math.abs(pulled.current) > FAR_ENOUGH * event.currentTarget.clientWidth;
    pulled.current = 0;
    if (view.current.scale < LEAST_ENLARGED) view.current = WHOLE_PICTURE;
    draw();
    // Whoever flings it back has thought better of it.
    if (event.type === 'pointerup' && towards && (speed > FLING || (isFar && speed > -FLING)))
      onTurned(index - towards);
  };

  return { onPointerDown, onPointerMove, onPointerUp: onPointerEnd, onPointerCancel: onPointerEnd };
}
