/*
 * Frames the customer pages with a navigation bar and works out the selected tab from the path
 * alone, so no tab state is kept that could drift from the route. The one index chooses the page
 * in TabPages, marks the bar and decides whether back is held. The watcher has the path as its key
 * and is therefore mounted anew on every change of path.
 */
import directionsCar from 'icon:directions_car';
import directionsCarFill from 'icon:directions_car-fill';
import person from 'icon:person';
import personFill from 'icon:person-fill';
import search from 'icon:search';
import searchFill from 'icon:search-fill';
import type { ReactNode } from 'react';
import { useBackGuard, useRouter } from '~/core/router';
import { ApprovalGuideWatcher } from '~/features/customer_app/business_application/presentation/ApprovalGuideWatcher';
import classes from '~/features/shell/presentation/AdaptiveScaffold.module.css';
import { type Destination, NavigationBar } from '~/shared/widgets/NavigationBar';
import { TabPages } from '~/ui/TabPages';

const HOME = '/m';

/**
 * The position in this list is the tab number, and the first entry has to stay HOME: index 0 is
 * both the fallback and the tab from which back may leave.
 */
const DESTINATIONS: readonly Destination[] = [
  { label: 'Keşfet', icon: search, selectedIcon: searchFill, route: HOME },
  { label: 'Garajım', icon: directionsCar, selectedIcon: directionsCarFill, route: '/m/garaj' },
  { label: 'Hesap', icon: person, selectedIcon: personFill, route: '/m/hesap' },
];

/** The frame around the vehicle owners' main pages. Back leads to the first tab before it leaves. */
export function CustomerShell({ path, children }: { path: string; children: ReactNode }) {
  const router = useRouter();
  // HOME is skipped because findIndex gives -1 for it anyway, which becomes 0, as it does for
  // pages under no other tab. So /m/garaj/1 gives 1, /m/hesap gives 2 and /m/randevular gives 0.
  // The added slash keeps a longer name such as /m/garajlar from counting as /m/garaj.
  const selected = Math.max(
    0,
    DESTINATIONS.findIndex(({ route }) => route !== HOME && (path === route || path.startsWith(`${route}/`))),
  );
  useBackGuard(selected === 0, () => router.go(HOME));
  return (
    <div className={classes.frame}>
      <ApprovalGuideWatcher key={path} />
      <div className={classes.page}>
        <TabPages tab={selected} fades={false}>
          {children}
        </TabPages>
      </div>
      <NavigationBar destinations={DESTINATIONS} selected={selected} onSelected={(to) => router.go(to)} />
    </div>
  );
}
