/*
 * Draws the card that explains one tour step and keeps it beside the spotlight. The caller owns
 * the step and its index; the card only reports next or skip. `usePlace` measures the drawn card,
 * moves it through its style and feeds a height limit into the next render, so placing repeats
 * until the sizes settle. It also tells whether words are cut off, which holds the timer.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { usePageFocus } from '~/core/router/usePageFocus';
import type { Rect } from '~/core/utils/Rect';
import { Button } from '~/ui/Button';
import classes from './TourCard.module.css';
import type { TourStep } from './TourDefinition';
import { placeTourCard, tourCardLimit } from './tourLayout';

/** Below this, the dots and buttons would leave no room for the words. */
const TIGHT = 150;

interface TourCardProps {
  step: TourStep;
  index: number;
  count: number;
  /** Whether nothing follows that could be shown. */
  isLast: boolean;
  spotlight: Rect;
  /** Whether the next step comes by itself after a while. */
  isTimed: boolean;
  /** False while the time stands still. */
  isRunning: boolean;
  onNext: () => void;
  onSkip: () => void;
}

export function TourCard({ step, index, count, isLast, spotlight, isTimed, isRunning, onNext, onSkip }: TourCardProps) {
  const { area, card, text, limit, isClipped } = usePlace(spotlight, index);
  usePageFocus(area);
  const isTight = limit !== undefined && limit < TIGHT;
  // A click on the card itself goes on, but one on a button is left to that button, or "İleri"
  // would advance twice. The time bar is keyed by `index`, so its animation begins anew with each
  // step; its end calls `onNext`. It pauses while words are clipped, as they must be scrolled to
  // be read.
  return (
    <div ref={area} className={classes.area}>
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: its button does the same */}
      <div
        ref={card}
        className={isTight ? `${classes.card} ${classes.tight}` : classes.card}
        style={{ maxHeight: limit }}
        role="dialog"
        aria-modal="true"
        aria-label="Tanıtım"
        tabIndex={-1}
        onClick={({ target }) => (target as Element).closest('button') ?? onNext()}
        data-key="tour-card"
      >
        <div className={classes.dots} role="img" aria-label={TourTexts.stepOf(index, count)}>
          {Array.from({ length: count }, (_, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            <span key={i} className={i === index ? classes.current : undefined} />
          ))}
        </div>
        <div ref={text} className={classes.text} aria-live="polite">
          <h2 data-key="tour-title">{step.title}</h2>
          <p data-key="tour-body">{step.body}</p>
        </div>
        {isTimed && (
          <div className={classes.time} aria-hidden data-key="tour-progress">
            <div key={index} className={isRunning && !isClipped ? undefined : classes.paused} onAnimationEnd={onNext} />
          </div>
        )}
        <div className={classes.actions}>
          <Button variant="text" onPressed={onSkip} dataKey="tour-skip">
            Atla
          </Button>
          <Button onPressed={onNext} dataKey="tour-next">
            {isLast ? 'Tamam' : 'İleri'}
          </Button>
        </div>
      </div>
    </div>
  );
}

const TourTexts = {
  // `index` counts from zero: index 0 of 3 reads "adım 1 / 3".
  stepOf: (index: number, count: number): string => `Tanıtım, adım ${index + 1} / ${count}`,
};

/** Keeps the card beside the spotlight, whatever size the words of its step need. */
function usePlace(spotlight: Rect, index: number) {
  const area = useRef<HTMLDivElement>(null);
  const card = useRef<HTMLDivElement>(null);
  const text = useRef<HTMLDivElement>(null);
  const [limit, setLimit] = useState<number>();
  const [isClipped, setClipped] = useState(false);

  const place = () => {
    const { offsetLeft, offsetTop, offsetWidth, offsetHeight } = area.current!;
    const room = {
      left: offsetLeft,
      top: offsetTop,
      right: offsetLeft + offsetWidth,
      bottom: offsetTop + offsetHeight,
    };
    // The card below is still measured under the limit of the last render. A changed limit renders
    // again, and the effect then places the card anew.
    setLimit(tourCardLimit(spotlight, room));
    const { style, offsetWidth: width, offsetHeight: height } = card.current!;
    const { left, top } = placeTourCard(spotlight, room, { width, height });
    // `translate` counts from the area's own corner: a left of 30 in a room that begins at 10
    // becomes 20px.
    style.translate = `${left - room.left}px ${top - room.top}px`;
    // Either the words or the whole card may overflow, so both are checked.
    const scroller = [text.current!, card.current!];
    setClipped(scroller.some(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight > 0.5));
  };
  // The observer is made once but has to place by the newest spotlight; calling `place` directly
  // would keep that of the first render.
  const latest = useRef(place);
  // Runs after every render and before the browser paints, so the card isn't seen in its old
  // place.
  useLayoutEffect(() => {
    latest.current = place;
    place();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step is read from its first word
  useLayoutEffect(() => {
    text.current!.scrollTop = 0;
    card.current!.scrollTop = 0;
  }, [index]);
  // Catches changes of size that come without a render. The text is watched too, as it can change
  // while the card's own height stays the same.
  useLayoutEffect(() => {
    const watcher = new ResizeObserver(() => latest.current());
    watcher.observe(card.current!);
    watcher.observe(text.current!);
    return () => watcher.disconnect();
  }, []);
  return { area, card, text, limit, isClipped };
}
