import { type ReactNode, Suspense, useDeferredValue } from 'react';
import { OverduePage } from '../ComingPage';
import { ErrorBoundary } from '../ErrorBoundary';

interface InPiecesProps {
  /** For what must not be missing for a moment. */
  atOnce?: boolean;
  children: ReactNode;
}

/** Answers the tap that has opened something, then draws it without holding up a frame. */
export function InPieces({ atOnce = false, children }: InPiecesProps) {
  const isDrawn = useDeferredValue(true, atOnce);
  return (
    <Suspense>
      <ErrorBoundary>{isDrawn ? children : <OverduePage />}</ErrorBoundary>
    </Suspense>
  );
}
