/*
 * Draws a native radio input that keeps no state: its name, whether it is checked and its handler
 * come from the group's context.
 */
import { use } from 'react';
import { RadioGroupContext } from './RadioGroup';
import classes from './toggles.module.css';
import { useClosing } from './useClosing';

interface RadioProps {
  /**
   * Compared strictly with the group's value, so 1 and '1' are different choices.
   */
  value: string | number;
  enabled?: boolean;
}

/** One choice of the `RadioGroup` around it. */
export function Radio({ value, enabled = true }: RadioProps) {
  const closing = useClosing(enabled);
  const group = use(RadioGroupContext);
  return (
    <input
      type="radio"
      className={classes.radio}
      name={group.name}
      checked={value === group.value}
      onChange={() => group.onChanged(value)}
      {...closing}
    />
  );
}
