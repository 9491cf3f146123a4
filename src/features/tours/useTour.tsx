import { use, useDeferredValue, useEffect } from 'react';
import { isOnTop, useAppContext } from '~/core/router';
import { useLatest } from '~/core/utils/useLatest';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { focusedText } from '~/ui/KeyboardDismissOnTap';
import { Growing } from '~/ui/OneByOne';
import type { TourPage } from './TourController';
import type { TourId } from './TourId';
import { TourOverlay } from './TourOverlay';
import { tourControllerProvider } from './tourControllerProvider';
import { findTourTarget } from './tourTargets';

/**
 * Shows the member around the page that the component stands in, the first time that it is open. A page whose controls
 * come later says by `isReady` when they are there: what is not there when the tour begins is left out of it.
 */
export function useTour(id: TourId, isReady = true): void {
  const context = useAppContext();
  const { router, container } = context;

  const start = useLatest(() => {
    const page: TourPage = {
      get mounted() {
        return context.mounted;
      },
      isFree: () => isOnTop(context) && !focusedText(),
      has: (target) => findTourTarget(target) !== undefined,
      show: (steps) => router.show(<TourOverlay steps={steps} />),
    };
    const access = container.read(currentUserProvider)?.access;
    void container.read(tourControllerProvider.controller).maybeStart(page, id, access);
  });
  // Pages draw in pieces what they have loaded. This comes with the first of them, and waits for the others.
  const isDrawn = useDeferredValue(isReady);
  const growing = use(Growing);
  useEffect(() => {
    if (!isDrawn) return;
    const begin = () => {
      if (growing.size > 0) frame = requestAnimationFrame(begin);
      else start();
    };
    let frame = requestAnimationFrame(begin);
    return () => cancelAnimationFrame(frame);
  }, [isDrawn, growing]);
}
