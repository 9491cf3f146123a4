import { type ReactNode, useRef, useState } from 'react';
import { keyOf } from '~/core/container/keyOf';
import { useAppContext } from '~/core/router/AppContext';
import { useLatest } from '~/core/utils/useLatest';
import { useChoice } from '~/ui/form/useChoice';
import { useFormField } from '~/ui/form/useFormField';
import type { IconSource } from '~/ui/iconOf';
import { PickerField } from '~/ui/PickerField';
import { type Picked, pickOption, type SelectItem } from './pickOption';

interface AppSelectFieldProps<T> {
  /** What is chosen at the start, and again whenever it changes. */
  value: T | undefined;
  items: readonly SelectItem<T>[];
  /** What the sheet offers, where that takes a while to work out: `items` then holds the chosen one only. */
  offer?: () => readonly SelectItem<T>[];
  /** Without it the field cannot be used. */
  onChanged?: (value: T | undefined) => void;
  label?: string;
  /** Of the sheet, where the question stands above the field and not in it. */
  title?: string;
  /** Stands in the field while nothing is chosen. */
  hint?: ReactNode;
  helper?: string;
  icon?: IconSource;
  validator?: (value: T | undefined) => string | undefined;
  /** An error that the form does not know of, such as one from the server. */
  error?: string;
  dataKey?: string;
}

const isSame = (a: unknown, b: unknown) => keyOf(a) === keyOf(b);

/** A form field that offers its options in a sheet. */
export function AppSelectField<T>({
  value,
  items,
  offer = () => items,
  onChanged,
  label,
  title = label,
  hint,
  helper,
  icon,
  validator,
  error: outerError,
  dataKey,
}: AppSelectFieldProps<T>) {
  const context = useAppContext();
  const box = useRef<HTMLDivElement>(null);
  const [initial, setInitial] = useState(value);
  const [current, setCurrent] = useState(value);
  if (!isSame(value, initial)) {
    setInitial(value);
    setCurrent(value);
  }
  const formError = useFormField({
    box,
    read: () => current,
    validator,
    reset: () => {
      setCurrent(initial);
      onChanged?.(initial);
    },
  });

  const choose = useChoice<T | undefined>(label ?? title, current, (picked) => {
    setCurrent(picked);
    onChanged?.(picked);
  });
  const take = useLatest((picked: Picked<T> | undefined) => {
    if (context.mounted && picked && !isSame(picked.value, current)) choose(picked.value);
  });
  const open = async () => take(await pickOption(context, { title, items: offer(), value: current }));

  return (
    <PickerField
      ref={box}
      label={label}
      icon={icon}
      note={helper}
      error={formError ?? outerError}
      value={items.find((item) => isSame(item.value, current))?.label}
      hint={hint}
      enabled={onChanged !== undefined && items.length > 0}
      onPressed={open}
      dataKey={dataKey}
    />
  );
}
