import { useDeferredValue, useEffect, useEffectEvent } from 'react';
import { isOnTop, useAppContext } from '~/core/router';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { focusedText } from '~/ui/KeyboardDismissOnTap';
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

  const start = useEffectEvent(() => {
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
  // Pages draw in pieces what they have loaded, and this comes with the last of them.
  const isDrawn = useDeferredValue(isReady);
  useEffect(() => {
    if (!isDrawn) return;
    const firstFrame = requestAnimationFrame(() => start());
    return () => cancelAnimationFrame(firstFrame);
  }, [isDrawn]);
}
