import { useRef } from 'react';
import classes from './Barrier.module.css';
import { useEscape } from './useEscape';

/** Dims the page below a sheet or dialog. A tap on it, or Escape, asks to leave. */
export function Barrier({ onDismiss }: { onDismiss?: () => void }) {
  const barrier = useRef<HTMLButtonElement>(null);
  useEscape(barrier, () => onDismiss?.());
  return (
    <button ref={barrier} type="button" className={classes.barrier} tabIndex={-1} aria-hidden onClick={onDismiss} />
  );
}
