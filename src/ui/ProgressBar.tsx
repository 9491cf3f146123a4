/*
 * Shows progress by scaling the inner element along its width: 0.25 gives the scale `0.25 1` and
 * is announced as 25. Without a value, `aria-valuenow` is left out, which marks the progress as
 * indeterminate.
 */
import classes from './ProgressBar.module.css';

interface ProgressBarProps {
  /** From 0 to 1; none while nobody knows how long it takes. */
  value?: number;
  color?: string;
  label?: string;
}

export function ProgressBar({ value, color, label = 'Yükleniyor' }: ProgressBarProps) {
  return (
    <div
      className={classes.bar}
      role="progressbar"
      aria-label={label}
      aria-valuenow={value === undefined ? undefined : Math.round(value * 100)}
    >
      <div
        className={value === undefined ? `${classes.done} ${classes.running}` : classes.done}
        style={{ background: color, scale: value === undefined ? undefined : `${value} 1` }}
      />
    </div>
  );
}
