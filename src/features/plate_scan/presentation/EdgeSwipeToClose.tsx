import { type PointerEvent, type ReactNode, useRef } from 'react';
import classes from './EdgeSwipeToClose.module.css';

const FAR = 72;
/** In pixels per millisecond, over the last moment before the finger lifts. */
const FAST = 0.6;
const LAST_MOMENT_MS = 100;

/** Closes when a finger moves in from the left edge. Taps there still reach what lies below. */
export function EdgeSwipeToClose({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const strip = useRef<HTMLDivElement>(null);
  const path = useRef<{ x: number; time: number }[]>([]);
  const begin = ({ clientX: x, clientY: y, timeStamp: time }: PointerEvent) => {
    const edge = strip.current!.getBoundingClientRect();
    path.current = x < edge.right && y > edge.top ? [{ x, time }] : [];
  };
  const move = ({ clientX: x, timeStamp: time }: PointerEvent) => {
    if (path.current.length > 0) path.current.push({ x, time });
  };
  const end = ({ clientX, timeStamp }: PointerEvent) => {
    const [first] = path.current;
    const recent = path.current.find(({ time }) => timeStamp - time < LAST_MOMENT_MS);
    path.current = [];
    if (!first) return;
    const isFast = recent && clientX - recent.x >= FAST * Math.max(1, timeStamp - recent.time);
    if (clientX - first.x >= FAR || isFast) onClose();
  };
  return (
    <div className={classes.page} onPointerDown={begin} onPointerMove={move} onPointerUp={end}>
      {children}
      <div ref={strip} className={classes.strip} data-key="plate-edge-swipe" />
    </div>
  );
}
