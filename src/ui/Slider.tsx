/*
 * Wraps a native range input that the caller controls: `value` comes in, and each change goes out
 * as a number through `onChanged`. The stylesheet gets the position as `--done`: 30 between 20 and
 * 60 is (30 - 20) / (60 - 20), so 25%.
 */
import type { CSSProperties } from 'react';
import classes from './Slider.module.css';

interface SliderProps {
  label: string;
  value: number;
  min?: number;
  max?: number;
  step?: number;
  onChanged: (value: number) => void;
  /** How the value is read out. */
  valueText?: string;
  enabled?: boolean;
  dataKey?: string;
}

export function Slider({
  label,
  value,
  min = 0,
  max = 1,
  step = 0.01,
  onChanged,
  valueText,
  enabled = true,
  dataKey,
}: SliderProps) {
  return (
    <input
      type="range"
      className={classes.slider}
      style={{ '--done': `${((value - min) / (max - min)) * 100}%` } as CSSProperties}
      value={value}
      min={min}
      max={max}
      step={step}
      onChange={(event) => onChanged(event.target.valueAsNumber)}
      disabled={!enabled}
      aria-label={label}
      aria-valuetext={valueText}
      data-key={dataKey}
    />
  );
}
