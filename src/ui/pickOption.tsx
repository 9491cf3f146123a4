import check from 'icon:check';
import { type ReactNode, use } from 'react';
import { keyOf } from '~/core/container/keyOf';
import type { AppContext } from '~/core/router/AppContext';
import { useLayer } from '~/core/router/useLayer';
import { Icon } from '~/ui/Icon';
import type { IconSource } from '~/ui/iconOf';
import { ListTile } from '~/ui/ListTile';
import { Sheet, SheetTitleId } from '~/ui/Sheet';
import { VirtualList } from '~/ui/VirtualList';
import { KeyboardDismissOnTap } from './KeyboardDismissOnTap';
import classes from './pickOption.module.css';

export interface SelectItem<T> {
  readonly value: T;
  readonly label: ReactNode;
  readonly subtitle?: string;
  readonly icon?: IconSource;
  readonly enabled?: boolean;
  /** Stands over it, such as the name of the group that it begins. */
  readonly above?: ReactNode;
  readonly dataKey?: string;
}

/** Keeps "chose the option that stands for none" apart from "closed the sheet". */
export interface Picked<T> {
  readonly value: T;
}

interface OptionsProps<T> {
  title?: string;
  items: readonly SelectItem<T>[];
  /** The current one, which the sheet opens at. */
  value: T | undefined;
  /** Of the list. */
  dataKey?: string;
}

/** Offers some options in a sheet; none when it is closed without a choice. */
export function pickOption<T>(
  { router }: Pick<AppContext, 'router'>,
  { label, ...options }: OptionsProps<T> & { label?: string },
): Promise<Picked<T> | undefined> {
  KeyboardDismissOnTap.dismiss();
  return router.show<Picked<T>>(
    <Sheet dragHandle label={label}>
      <Options {...options} />
    </Sheet>,
  );
}

function Options<T>({ title, items, value: current, dataKey: listKey }: OptionsProps<T>) {
  const { close } = useLayer<Picked<T>>();
  const titleId = use(SheetTitleId);
  const selectedIndex = items.findIndex(({ value }) => keyOf(value) === keyOf(current));
  return (
    <div className={classes.sheet}>
      {title && (
        <h2 id={titleId} className={classes.title}>
          {title}
        </h2>
      )}
      <div className={classes.options} data-key={listKey}>
        <VirtualList items={items} keyOf={({ value }) => keyOf(value)} itemHeight={56} startAt={selectedIndex}>
          {({ value, label, subtitle, icon, enabled, above, dataKey }, index) => (
            <>
              {above}
              <ListTile
                icon={icon}
                title={label}
                subtitle={subtitle}
                trailing={index === selectedIndex && <Icon path={check} />}
                selected={index === selectedIndex}
                enabled={enabled}
                onTap={() => close({ value })}
                dataKey={dataKey ?? `app-select-option-${index}`}
              />
            </>
          )}
        </VirtualList>
      </div>
    </div>
  );
}
