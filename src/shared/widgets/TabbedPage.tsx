/*
 * Shows one of several tabs under an app bar and keeps those already visited. `open` serves both
 * states: `tab` says which is visible, `opened` which have been mounted. The contents are drawn
 * from `opened`, and all but the chosen one are hidden.
 */
import { type ReactNode, useState } from 'react';
import { AppInsets } from '~/core/theme/AppInsets';
import type { TourKey } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { AppBar } from '~/ui/AppBar';
import { Parts } from '~/ui/Parts';
import { Scaffold } from '~/ui/Scaffold';
import { Tabs } from '~/ui/Tabs';
import classes from './TabbedPage.module.css';

interface TabOfPage {
  /**
   * Serves as the React key and to find the tab again, so it must be unique on the page.
   */
  readonly value: string;
  readonly label: string;
  readonly content: ReactNode;
  readonly tourKey?: TourKey;
  readonly dataKey?: string;
}

interface TabbedPageProps {
  title: string;
  actions?: ReactNode;
  fab?: ReactNode;
  /** What the tabs divide, for screen readers. */
  label: string;
  tabs: readonly TabOfPage[];
  /** The value of a tab; the first when absent. */
  opensAt?: string;
}

/** A page in parts. A tab loads when it is first opened, and is found again as it was left. */
export function TabbedPage({ title, actions, fab, label, tabs, opensAt = tabs[0]!.value }: TabbedPageProps) {
  // Read at the first render only: a later `opensAt` doesn't switch the tab.
  const [tab, setTab] = useState(opensAt);
  const [opened, setOpened] = useState<readonly string[]>([tab]);

  const open = (next: string) => {
    setTab(next);
    // Values are only added, never removed. Taking one out would unmount its content and lose its
    // state.
    if (!opened.includes(next)) setOpened([...opened, next]);
  };

  // Only the tab bar gets these wrapped labels, which a tour can point at. The sections below take
  // the plain text from `tabs`, since `aria-label` needs a string.
  const marked = tabs.map((each) => ({
    ...each,
    label: (
      <TourTarget tourKey={each.tourKey}>
        <span>{each.label}</span>
      </TourTarget>
    ),
  }));

  return (
    <Scaffold
      appBar={
        <AppBar
          title={title}
          actions={actions}
          bottom={<Tabs label={label} tabs={marked} value={tab} onChanged={open} />}
        />
      }
      fab={fab}
    >
      {tabs
        .filter(({ value }) => opened.includes(value))
        .map(({ value, label, content }) => (
          <section key={value} aria-label={label} hidden={value !== tab} className={classes.tab}>
            <div className={classes.content} style={{ padding: AppInsets.page({ fab: Boolean(fab) }) }}>
              <Parts>{content}</Parts>
            </div>
          </section>
        ))}
    </Scaffold>
  );
}
