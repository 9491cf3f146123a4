/*
 * Derives the whole frame from the open path, the member's rights and the width of the window. The
 * rights filter the destinations, the path selects one of them, and that index drives the
 * navigation, the page transition, the floating button and its folding. Navigation goes back out
 * through the router, which brings a new path in.
 */
import add from 'icon:add';
import barChart from 'icon:bar_chart';
import barChartFill from 'icon:bar_chart-fill';
import build from 'icon:build';
import buildFill from 'icon:build-fill';
import directionsCar from 'icon:directions_car';
import directionsCarFill from 'icon:directions_car-fill';
import home from 'icon:home';
import homeFill from 'icon:home-fill';
import settings from 'icon:settings';
import settingsFill from 'icon:settings-fill';
import type { ReactNode } from 'react';
import { useController } from '~/core/container';
import { useRouter } from '~/core/router/AppContext';
import { useBackGuard } from '~/core/router/useBackGuard';
import { useMediaQuery } from '~/core/utils/useMediaQuery';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { tourOverlayOpen } from '~/features/tours/tourOverlayOpen';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { type Destination, NavigationBar } from '~/shared/widgets/NavigationBar';
import { Fab } from '~/ui/Fab';
import { TabPages } from '~/ui/TabPages';
import classes from './AdaptiveScaffold.module.css';
import { NavigationRail } from './NavigationRail';
import { useScrolledUp } from './useScrolledUp';

const HOME = '/dashboard';

/**
 * In the order shown. Home has to stay first, since index 0 is the fallback for paths that belong
 * to no tab.
 */
const ALL_DESTINATIONS: readonly Destination[] = [
  { label: 'Ana Sayfa', icon: home, selectedIcon: homeFill, route: HOME },
  {
    label: 'Araçlar',
    icon: directionsCar,
    selectedIcon: directionsCarFill,
    route: '/vehicles',
    tourKey: TourKeys.navVehicles,
  },
  { label: 'İş Emirleri', icon: build, selectedIcon: buildFill, route: '/orders', tourKey: TourKeys.navOrders },
  { label: 'Raporlar', icon: barChart, selectedIcon: barChartFill, route: '/reports', tourKey: TourKeys.navReports },
  { label: 'Ayarlar', icon: settings, selectedIcon: settingsFill, route: '/settings', tourKey: TourKeys.navSettings },
];

/**
 * By route of the selected tab; a tab that is missing here, such as reports or settings, has no
 * floating button.
 */
const FAB_LABELS: Readonly<Record<string, string>> = {
  [HOME]: 'Yeni İş Emri',
  '/vehicles': 'Araç Kabul',
  '/orders': 'Yeni İş Emri',
};

interface AdaptiveScaffoldProps {
  /** Of the page that is open. */
  path: string;
  /** What the member may do; absent while nobody knows, which hides nothing. */
  access?: UserAccess;
  children: ReactNode;
}

/** The frame around the main pages of business mode: a bar at the bottom of a phone, a rail beside a wide page. */
export function AdaptiveScaffold({ path, access, children }: AdaptiveScaffoldProps) {
  const router = useRouter();
  // At 900 px the rail is shown in its narrow form, at 1,200 px extended, and below 840 px the bar
  // takes its place.
  const wide = useMediaQuery('(min-width: 840px)');
  const veryWide = useMediaQuery('(min-width: 1100px)');
  const touring = useController(tourOverlayOpen);
  // Back passes freely only on the home tab with no tour open. On another tab it leads home first;
  // during a tour it is held and the page stays.
  useBackGuard(path.startsWith(HOME) && !touring, () => {
    if (!touring) router.go(HOME);
  });

  const seesReports = !access || RolePermissions.canViewReports(access);
  const destinations = ALL_DESTINATIONS.filter(({ route }) => seesReports || route !== '/reports');
  // Compares by prefix, so '/vehicles/7' selects the vehicles. `findIndex` gives -1 for '/help',
  // which `Math.max` turns into 0. The index counts in the filtered list: settings are 4 with
  // reports and 3 without, so it must not be used on ALL_DESTINATIONS.
  const selected = Math.max(
    0,
    destinations.findIndex(({ route }) => path.startsWith(route)),
  );
  // Another tab unfolds the button again; moving from '/vehicles' to '/vehicles/7' does not,
  // because the index stays the same.
  const { scrolledUp, listeners } = useScrolledUp(selected);
  const mayCreate = !access || RolePermissions.canCreateOrders(access);
  // The selected entry exists for sure: the index is never negative, and only reports can be
  // filtered out.
  const fabLabel = mayCreate ? FAB_LABELS[destinations[selected]!.route] : undefined;

  // Shared by rail and bar, so both mark the same tab and navigate alike.
  const navigation = { destinations, selected, onSelected: (route: string) => router.go(route) };
  return (
    <div className={wide ? `${classes.frame} ${classes.wide}` : classes.frame}>
      {wide && (
        <TourTarget tourKey={TourKeys.navBar}>
          <NavigationRail {...navigation} extended={veryWide} />
        </TourTarget>
      )}
      <div className={classes.page} {...listeners}>
        <TabPages tab={selected} fades={!wide}>
          {children}
        </TabPages>
        {fabLabel && (
          <div className={classes.fab} data-keep-clear>
            <TourTarget tourKey={TourKeys.fab}>
              <Fab
                icon={add}
                label={fabLabel}
                extended={scrolledUp}
                onPressed={() => void router.push('/intake?kamera=1')}
                dataKey="shell-fab"
              />
            </TourTarget>
          </div>
        )}
      </div>
      {!wide && (
        <TourTarget tourKey={TourKeys.navBar}>
          <NavigationBar {...navigation} />
        </TourTarget>
      )}
    </div>
  );
}
