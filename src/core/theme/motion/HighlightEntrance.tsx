/*
 * Plays a glow around its child and reports once it is over. Whether it plays is settled at the
 * first render; later changes of the props or settings don't restart it.
 */
import { type AnimationEvent, type ReactNode, useEffect, useState } from 'react';
import { useLatest } from '~/core/utils/useLatest';
import { AppMotion } from '../AppMotion';
import classes from './motion.module.css';

interface HighlightEntranceProps {
  highlight: boolean;
  /** Called once the glow has faded; without motion, once the child has been shown. */
  onCompleted: () => void;
  children: ReactNode;
}

export function HighlightEntrance({ highlight, onCompleted, children }: HighlightEntranceProps) {
  const [highlighted] = useState(highlight);
  const [plays] = useState(() => highlight && !AppMotion.reduceMotion());
  const completed = useLatest(onCompleted);
  useEffect(() => {
    if (!highlighted || plays) return;
    // No animation will end here, so the next frame reports instead, unless the component is gone
    // by then.
    const frame = requestAnimationFrame(completed);
    return () => cancelAnimationFrame(frame);
  }, [highlighted, plays]);

  const endOfGlow = (event: AnimationEvent) => {
    // Animation events bubble, so those of the children must be told from the wrapper's own glow.
    if (event.target === event.currentTarget && event.pseudoElement === '::after') onCompleted();
  };
  return (
    <div className={plays ? classes.highlight : undefined} onAnimationEnd={endOfGlow}>
      {children}
    </div>
  );
}
