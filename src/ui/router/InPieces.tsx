import { type ReactNode, Suspense, useDeferredValue, useState } from 'react';
import { OverduePage } from '../ComingPage';
import { ErrorBoundary } from '../ErrorBoundary';
import { Growing } from '../OneByOne';

interface InPiecesProps {
  /** For what must not be missing for a moment. */
  atOnce?: boolean;
  children: ReactNode;
}

/** Answers the tap that has opened something, then draws it without holding up a frame. */
export function InPieces({ atOnce = false, children }: InPiecesProps) {
  const [growing] = useState(() => new Set<object>());
  const isDrawn = useDeferredValue(true, atOnce);
  return (
    <Suspense>
      <Growing value={growing}>
        <ErrorBoundary>{isDrawn ? children : <OverduePage />}</ErrorBoundary>
      </Growing>
    </Suspense>
  );
}
