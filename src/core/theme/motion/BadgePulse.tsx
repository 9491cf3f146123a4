/*
 * Compares each new count with the last one and plays a short scale animation on the wrapper if it
 * rose.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { AppMotion } from '../AppMotion';

const { standard, standardDecelerate } = AppMotion.easing;
const pulse: Keyframe[] = [
  { scale: 1, easing: standardDecelerate },
  { scale: 1.3, offset: 0.4, easing: standard },
  { scale: 1 },
];

/** Lets a badge swell for a moment whenever its count rises. */
export function BadgePulse({ count, children }: { count: number; children: ReactNode }) {
  const badge = useRef<HTMLSpanElement>(null);
  const previous = useRef(count);
  useEffect(() => {
    // On mount both counts are equal, so nothing plays.
    if (count > previous.current && !AppMotion.reduceMotion()) badge.current?.animate(pulse, 300);
    // Falls are stored too: after 5, 3, a 4 pulses again.
    previous.current = count;
  }, [count]);
  return (
    <span ref={badge} style={{ display: 'inline-flex' }}>
      {children}
    </span>
  );
}
