import { type ReactNode, useEffect, useRef } from 'react';
import { chooseByKeys } from './chooseByKeys';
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

/** A row of tabs for the dark ground of an app bar. They share the room when there is enough, else scroll. */
export function Tabs<T extends string | number>({ label, tabs, value, onChanged }: TabsProps<T>) {
  const list = useRef<HTMLDivElement>(null);
  const chosen = tabs.findIndex((tab) => tab.value === value);
  const shown = useRef(0);
  useEffect(() => {
    // The first one is in sight as the page opens: to look would have the browser lay that out once more.
    if (chosen === shown.current) return;
    shown.current = chosen;
    list.current?.children[chosen]?.scrollIntoView({ inline: 'nearest', block: 'nearest' });
  }, [chosen]);
  return (
    <div ref={list} role="tablist" aria-label={label} className={classes.list} onKeyDown={chooseByKeys}>
      {tabs.map((tab, i) => (
        <button
          key={tab.value}
          type="button"
          role="tab"
          aria-selected={i === chosen}
          tabIndex={i === chosen ? 0 : -1}
          className={classes.tab}
          onClick={() => onChanged(tab.value)}
          data-key={tab.dataKey}
        >
          <span className="rv-label">{tab.label}</span>
        </button>
      ))}
    </div>
  );
}
