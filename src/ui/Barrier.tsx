import { useEffect, useEffectEvent, useRef } from 'react';
import classes from './Barrier.module.css';

/** Dims the page below a sheet or dialog. A tap on it, or Escape, asks to leave. */
export function Barrier({ onDismiss }: { onDismiss?: () => void }) {
  const barrier = useRef<HTMLButtonElement>(null);
  const dismiss = useEffectEvent(() => onDismiss?.());
  useEffect(() => {
    const onKey = ({ key, defaultPrevented }: KeyboardEvent) => {
      const covered = barrier.current?.closest('[inert]');
      if (key === 'Escape' && !defaultPrevented && !covered) dismiss();
    };
    document.addEventListener('keydown', onKey);
    return () => document.removeEventListener('keydown', onKey);
  }, []);
  return (
    <button ref={barrier} type="button" className={classes.barrier} tabIndex={-1} aria-hidden onClick={onDismiss} />
  );
}
