import type { ReactNode } from 'react';
import type { TourKey } from './TourKeys';

interface TourTargetProps {
  /** None while no tour points here. */
  tourKey?: TourKey;
  children: ReactNode;
}

/** Lets a running tour find the view inside. Looks and layout stay as they are without it. */
export function TourTarget({ tourKey, children }: TourTargetProps) {
  return (
    <span data-tour={tourKey} style={{ display: 'contents' }}>
      {children}
    </span>
  );
}
