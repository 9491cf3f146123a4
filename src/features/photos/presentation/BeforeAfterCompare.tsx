/*
 * Lays two photos over each other and lets a pointer or the arrow keys move the line between them.
 * The one rendered state is a share from 0 to 1: the earlier photo is clipped to that part of the
 * width, and the line stands at its edge. A press puts the line under the pointer; moves after it
 * shift the line by the distance travelled, until release or cancel.
 */
import compareArrows from 'icon:compare_arrows';
import { type KeyboardEvent, type PointerEvent, useRef, useState } from 'react';
import { clamp } from '~/core/utils/clamp';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { Icon } from '~/ui/Icon';
import classes from './BeforeAfterCompare.module.css';
import { PhotoContent } from './PhotoContent';

/**
 * A tenth of the width for a press. A key that is not listed gives undefined, and onKeyDown then
 * leaves it to the browser.
 */
const STEPS: Readonly<Record<string, number>> = { ArrowRight: 0.1, ArrowUp: 0.1, ArrowLeft: -0.1, ArrowDown: -0.1 };

/** Two photos in the same place: the earlier one left of a line, the later one right of it. */
export function BeforeAfterCompare({ before, after }: { before: VehiclePhoto; after: VehiclePhoto }) {
  const [split, setSplit] = useState(0.5);
  const finger = useRef<number>(undefined);
  // Takes a function so that several moves before the next render add up, instead of starting from
  // the same old value.
  const set = (value: (split: number) => number) => setSplit((now) => clamp(value(now), 0, 1));

  const onPointerDown = ({ currentTarget, pointerId, isPrimary, clientX }: PointerEvent) => {
    if (!isPrimary) return;
    // A drag goes on when the pointer leaves the element, as its moves and its release still come
    // here.
    currentTarget.setPointerCapture(pointerId);
    finger.current = clientX;
    const { left, width } = currentTarget.getBoundingClientRect();
    // With left 20 and width 400, a press at 120 gives 0.25. The lower bound of 1 prevents a
    // division by zero.
    set(() => (clientX - left) / Math.max(1, width));
  };
  const onPointerMove = ({ currentTarget, isPrimary, clientX }: PointerEvent) => {
    // A mouse that hovers without a press is primary too, but has no start to measure from.
    if (finger.current === undefined || !isPrimary) return;
    const moved = (clientX - finger.current) / Math.max(1, currentTarget.clientWidth);
    finger.current = clientX;
    set((now) => now + moved);
  };
  const onPointerEnd = ({ isPrimary }: PointerEvent) => {
    if (isPrimary) finger.current = undefined;
  };
  const onKeyDown = (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    if (!step) return;
    // Arrow keys would otherwise scroll the page as well.
    event.preventDefault();
    set((now) => now + step);
  };

  const percent = Math.round(split * 100);
  return (
    <div
      className={classes.area}
      role="slider"
      tabIndex={0}
      aria-label="Önce sonra karşılaştırma çizgisi"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      aria-valuetext={`%${percent}`}
      onPointerDown={onPointerDown}
      onPointerMove={onPointerMove}
      onPointerUp={onPointerEnd}
      onPointerCancel={onPointerEnd}
      onKeyDown={onKeyDown}
      data-key="before-after-compare"
    >
      <PhotoContent photo={after} fit="contain" />
      <div className={classes.before} style={{ clipPath: `inset(0 ${100 - split * 100}% 0 0)` }}>
        <PhotoContent photo={before} fit="contain" />
      </div>
      <div className={classes.line} style={{ left: `${split * 100}%` }}>
        <span className={classes.handle}>
          <Icon path={compareArrows} />
        </span>
      </div>
      <span className={classes.tag}>Önce</span>
      <span className={`${classes.tag} ${classes.later}`}>Sonra</span>
    </div>
  );
}
