import { useId } from 'react';
import { useChoice } from './form/useChoice';
import { type IconSource, iconOf } from './iconOf';
import classes from './SegmentedButton.module.css';
import { useClosing } from './useClosing';

interface Segment<T> {
  value: T;
  label: string;
  icon?: IconSource;
}

interface SegmentedButtonProps<T> {
  /** What is chosen here, for screen readers. */
  label: string;
  segments: readonly Segment<T>[];
  value: T | undefined;
  onChanged: (value: T) => void;
  /** A tap on what is chosen already; without it, one of them stays chosen. */
  onCleared?: () => void;
  enabled?: boolean;
  dataKey?: string;
}

/** A choice of one from a few, side by side. */
export function SegmentedButton<T extends string | number | boolean>({
  label,
  segments,
  value,
  onChanged,
  onCleared,
  enabled = true,
  dataKey,
}: SegmentedButtonProps<T>) {
  const closing = useClosing(enabled);
  const name = useId();
  const choose = useChoice(label, value, (chosen) => (chosen === undefined ? onCleared?.() : onChanged(chosen)));
  return (
    <div className={classes.group} role="radiogroup" aria-label={label} data-key={dataKey}>
      {segments.map((segment) => (
        <label key={String(segment.value)} className={classes.segment}>
          <input
            type="radio"
            name={name}
            checked={segment.value === value}
            onChange={() => choose(segment.value)}
            onClick={() => segment.value === value && onCleared && choose(undefined)}
            {...closing}
          />
          {iconOf(segment.icon, 18)}
          <span className="rv-label">{segment.label}</span>
        </label>
      ))}
    </div>
  );
}
