/*
 * Holds the open state of a Base UI tooltip itself, so that two things can open it: the library,
 * through onOpenChange, and a timer that a touch starts. Lifting the finger only stops the timer;
 * closing is left to onOpenChange.
 */
import { Tooltip as Base } from '@base-ui/react/tooltip';
import { type PointerEvent, type ReactNode, useId, useRef, useState } from 'react';
import classes from './Tooltip.module.css';

const LONG_PRESS_MS = 500;

/** Explains its content to a pointer that rests on it, and to a finger that stays on it. */
export function Tooltip({ text, children }: { text: string; children: ReactNode }) {
  // Ties the root to its trigger, since the timer opens the tooltip without the library having
  // seen a trigger do it.
  const id = useId();
  const [open, setOpen] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const press = (event: PointerEvent) => {
    if (event.pointerType === 'touch') timer.current = setTimeout(() => setOpen(true), LONG_PRESS_MS);
  };
  // A finger lifted before 500 ms opens nothing; after that the timer has run out and this changes
  // nothing.
  const release = () => clearTimeout(timer.current);
  return (
    <Base.Root open={open} onOpenChange={setOpen} triggerId={id}>
      <Base.Trigger
        id={id}
        closeOnClick={false}
        render={<span />}
        onPointerDown={press}
        onPointerUp={release}
        onPointerCancel={release}
        onContextMenu={(event) => event.preventDefault()}
      >
        {children}
      </Base.Trigger>
      <Base.Portal>
        <Base.Positioner className={classes.positioner} sideOffset={8} collisionPadding={16}>
          <Base.Popup className={classes.tooltip} role="tooltip">
            {text}
          </Base.Popup>
        </Base.Positioner>
      </Base.Portal>
    </Base.Root>
  );
}
