import { type ReactNode, useState } from 'react';
import { AppMotion } from '../AppMotion';

interface EntranceProps {
  /** The class that animates. */
  look: string | undefined;
  animate?: boolean;
  delayMs?: number;
  children: ReactNode;
}

/** Plays an animation once, if at all: what the settings say later changes nothing. */
export function Entrance({ look, animate = true, delayMs, children }: EntranceProps) {
  const [plays] = useState(() => animate && !AppMotion.reduceMotion());
  return (
    <div className={plays ? look : undefined} style={delayMs ? { animationDelay: `${delayMs}ms` } : undefined}>
      {children}
    </div>
  );
}
