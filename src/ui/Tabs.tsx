import { Tabs as Base } from '@base-ui/react/tabs';
import type { ReactNode } from 'react';
import classes from './Tabs.module.css';

interface Tab<T> {
  value: T;
  label: ReactNode;
  dataKey?: string;
}

interface TabsProps<T> {
  /** What the tabs divide, for screen readers. */
  label?: string;
  tabs: readonly Tab<T>[];
  value: T;
  onChanged: (value: T) => void;
}

/** A row of tabs for the dark ground of an app bar. Share the room when there is enough, else scroll. */
export function Tabs<T extends string | number>({ label, tabs, value, onChanged }: TabsProps<T>) {
  return (
    <Base.Root value={value} onValueChange={onChanged}>
      <Base.List className={classes.list} aria-label={label} activateOnFocus>
        {tabs.map((tab) => (
          <Base.Tab key={tab.value} value={tab.value} className={classes.tab} data-key={tab.dataKey}>
            <span className="rv-label">{tab.label}</span>
          </Base.Tab>
        ))}
        <Base.Indicator className={classes.indicator} />
      </Base.List>
    </Base.Root>
  );
}
