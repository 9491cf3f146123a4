import { useEffect, useState } from 'react';
import classes from './TouchTooltip.module.css';

const LONG_PRESS_MS = 500;
/** How long it can still be read once the finger has gone. */
const STAYS_MS = 1_500;

interface Shown {
  text: string;
  target: DOMRect;
}

/** Shows a finger that stays on something its `title`. Where there is a pointer, the browser does so by itself. */
export function TouchTooltip() {
  const [shown, setShown] = useState<Shown>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let reading = false;
    const press = ({ target, pointerType }: PointerEvent) => {
      clearTimeout(timer);
      reading = false;
      setShown(undefined);
      const titled = (target as Element).closest<HTMLElement>('[title]');
      if (!titled || pointerType !== 'touch') return;
      timer = setTimeout(() => {
        reading = true;
        setShown({ text: titled.title, target: titled.getBoundingClientRect() });
      }, LONG_PRESS_MS);
    };
    const release = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reading = false;
        setShown(undefined);
      }, STAYS_MS);
    };
    // Some browsers take the end of a long press for a tap.
    const click = (event: MouseEvent) => {
      if (reading) event.stopPropagation();
    };
    const listening = new AbortController();
    const { signal } = listening;
    document.addEventListener('pointerdown', press, { signal });
    document.addEventListener('pointerup', release, { signal });
    document.addEventListener('pointercancel', release, { signal });
    document.addEventListener('click', click, { signal, capture: true });
    return () => {
      listening.abort();
      clearTimeout(timer);
    };
  }, []);
  if (!shown) return null;
  const { left, top, bottom, width } = shown.target;
  const middle = left + width / 2;
  const place = top > innerHeight / 2 ? { bottom: innerHeight - top } : { top: bottom };
  return (
    // Shifted by as much of its own width as the middle lies across the screen, it never leaves it.
    <div
      className={classes.tooltip}
      style={{ ...place, left: middle, translate: `${(-100 * middle) / innerWidth}%` }}
      role="tooltip"
    >
      {shown.text}
    </div>
  );
}
