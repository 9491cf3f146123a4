/*
 * Shares a name, the chosen value and a change handler with the radios inside through context. A
 * change goes to the function from `useChoice`, which is given the caller's `onChanged`.
 */
import { createContext, type ReactNode, useId } from 'react';
import { useChoice } from './form/useChoice';

type Value = string | number;

interface Group {
  readonly name: string;
  readonly value: Value | undefined;
  readonly onChanged: (value: Value) => void;
}

export const RadioGroupContext = createContext<Group>({ name: '', value: undefined, onChanged: () => {} });

interface RadioGroupProps<T extends Value> {
  label: string;
  value: T | undefined;
  onChanged: (value: T) => void;
  children: ReactNode;
}

/** Holds `RadioTile`s (or `Radio`s) of which one is chosen. */
export function RadioGroup<T extends Value>({ label, value, onChanged, children }: RadioGroupProps<T>) {
  // Differs from group to group: browsers keep one radio checked per name, so groups that shared
  // one would uncheck each other.
  const name = useId();
  const choose = useChoice(label, value, onChanged as (value: T | undefined) => void);
  return (
    <div role="radiogroup" aria-label={label}>
      <RadioGroupContext value={{ name, value, onChanged: choose as Group['onChanged'] }}>{children}</RadioGroupContext>
    </div>
  );
}
