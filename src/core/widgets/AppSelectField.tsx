import check from 'icon:check';
import { type ReactNode, use, useEffectEvent, useRef, useState } from 'react';
import { useFormField } from '~/ui/form/useFormField';
import { Icon } from '~/ui/Icon';
import type { IconSource } from '~/ui/iconOf';
import { ListTile } from '~/ui/ListTile';
import { PickerField } from '~/ui/PickerField';
import { Sheet, SheetTitleId } from '~/ui/Sheet';
import { VirtualList } from '~/ui/VirtualList';
import { keyOf } from '../container/keyOf';
import { useAppContext } from '../router/AppContext';
import { useLayer } from '../router/useLayer';
import classes from './AppSelectField.module.css';
import { KeyboardDismissOnTap } from './KeyboardDismissOnTap';

export interface SelectItem<T> {
  readonly value: T;
  readonly label: ReactNode;
  readonly enabled?: boolean;
}

interface AppSelectFieldProps<T> {
  /** What is chosen at the start, and again whenever it changes. */
  value: T | undefined;
  items: readonly SelectItem<T>[];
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

/** Keeps "chose the option that stands for none" apart from "closed the sheet". */
interface Picked<T> {
  readonly value: T;
}

const isSame = (a: unknown, b: unknown) => keyOf(a) === keyOf(b);

/** A form field that offers its options in a sheet. */
export function AppSelectField<T>({
  value,
  items,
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

  const selectedIndex = items.findIndex((item) => isSame(item.value, current));

  const take = useEffectEvent((picked: Picked<T> | undefined) => {
    if (!context.mounted || !picked || isSame(picked.value, current)) return;
    setCurrent(picked.value);
    onChanged?.(picked.value);
  });
  const open = async () => {
    KeyboardDismissOnTap.dismiss();
    const sheet = (
      <Sheet dragHandle>
        <Options title={title} items={items} selectedIndex={selectedIndex} />
      </Sheet>
    );
    take(await context.router.show<Picked<T>>(sheet));
  };

  return (
    <PickerField
      ref={box}
      label={label}
      icon={icon}
      note={helper}
      error={formError ?? outerError}
      value={items[selectedIndex]?.label}
      hint={hint}
      enabled={onChanged !== undefined && items.length > 0}
      onPressed={open}
      dataKey={dataKey}
    />
  );
}

interface OptionsProps<T> {
  title?: string;
  items: readonly SelectItem<T>[];
  selectedIndex: number;
}

function Options<T>({ title, items, selectedIndex }: OptionsProps<T>) {
  const { close } = useLayer<Picked<T>>();
  const titleId = use(SheetTitleId);
  return (
    <div className={classes.sheet}>
      {title && (
        <h2 id={titleId} className={classes.title}>
          {title}
        </h2>
      )}
      <div className={classes.options}>
        <VirtualList items={items} keyOf={({ value }) => keyOf(value)} itemHeight={56} startAt={selectedIndex}>
          {({ value, label, enabled }, index) => (
            <ListTile
              title={label}
              trailing={index === selectedIndex && <Icon path={check} />}
              selected={index === selectedIndex}
              enabled={enabled}
              onTap={() => close({ value })}
              dataKey={`app-select-option-${index}`}
            />
          )}
        </VirtualList>
      </div>
    </div>
  );
}
