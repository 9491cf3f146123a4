import { type RefObject, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useController } from '~/core/container';
import { useBackGuard } from '~/core/router/useBackGuard';
import { useIsOnTop } from '~/core/router/useIsOnTop';
import { useLayer } from '~/core/router/useLayer';
import { platform } from '~/platform';
import { useEscape } from '~/ui/useEscape';
import { TourCard } from './TourCard';
import type { TourStep } from './TourDefinition';
import classes from './TourOverlay.module.css';
import { type TourEnd, TourRun } from './TourRun';
import { tourSpotlight } from './tourLayout';
import { findTourTarget, tourTargetsFrom } from './tourTargets';

/**
 * Explains one control after the other: all but that one is dark, and a card beside it says what it is for. Nothing is
 * to be seen before the first control has been found.
 */
export function TourOverlay({ steps }: { steps: readonly TourStep[] }) {
  const { close } = useLayer<TourEnd>();
  const overlay = useRef<HTMLDivElement>(null);
  const [run] = useState(() => new TourRun({ steps, targets: tourTargetsFrom(() => overlay.current), onEnd: close }));
  const { index, part } = useController(run);
  // Something else may lie over the tour, such as a question of the app's. It waits for its end.
  const isOnTop = useIsOnTop();
  useEveryFrame(run.measure, isOnTop);
  useBackGuard(!run.hasBegun, run.skip);
  useEscape(overlay, run.skip);
  const isTimed = !useSyncExternalStore(platform.accessibleNavigation.onChanged, platform.accessibleNavigation.isOn);

  const step = steps[index];
  const isLast = !steps.slice(index + 1).some(({ target }) => findTourTarget(target));
  // While the page scrolls to the next control, the card waits unseen: the focus would go with it.
  const [latest, setLatest] = useState(part);
  if (part && part !== latest) setLatest(part);
  const spotlight = latest && tourSpotlight(latest, sizeOf(overlay));
  return (
    <div ref={overlay} className={classes.overlay}>
      {run.hasBegun && (
        <button
          type="button"
          className={part ? classes.scrim : `${classes.scrim} ${classes.dark}`}
          tabIndex={-1}
          aria-hidden
          onClick={run.next}
          data-key="tour-scrim"
        />
      )}
      {spotlight && part && (
        <div
          className={classes.spotlight}
          style={{
            left: spotlight.left,
            top: spotlight.top,
            width: spotlight.right - spotlight.left,
            height: spotlight.bottom - spotlight.top,
          }}
        />
      )}
      {step && spotlight && (
        <div style={{ opacity: part ? 1 : 0 }}>
          <TourCard
            step={step}
            index={index}
            count={steps.length}
            isLast={isLast}
            spotlight={spotlight}
            isTimed={isTimed}
            isRunning={isOnTop && part !== undefined}
            onNext={run.next}
            onSkip={run.skip}
          />
        </div>
      )}
    </div>
  );
}

const sizeOf = ({ current }: RefObject<HTMLElement | null>) => ({
  width: current?.clientWidth ?? 0,
  height: current?.clientHeight ?? 0,
});

function useEveryFrame(action: () => void, isOn: boolean): void {
  useEffect(() => {
    if (!isOn) return;
    const act = () => {
      frame = requestAnimationFrame(act);
      action();
    };
    let frame = requestAnimationFrame(act);
    return () => cancelAnimationFrame(frame);
  }, [action, isOn]);
}
