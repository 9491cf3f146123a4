import { createContext, type ReactNode, useId, useMemo } from 'react';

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
  const name = useId();
  const group = useMemo(() => ({ name, value, onChanged: onChanged as Group['onChanged'] }), [name, value, onChanged]);
  return (
    <div role="radiogroup" aria-label={label}>
      <RadioGroupContext value={group}>{children}</RadioGroupContext>
    </div>
  );
}
