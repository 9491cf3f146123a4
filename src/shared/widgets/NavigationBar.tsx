import type { ReactNode } from 'react';
import { TabIconPop } from '~/core/theme/motion/TabIconPop';
import { SlidingTabIndicator } from '~/core/widgets/SlidingTabIndicator';
import { Icon } from '~/ui/Icon';
import type { TourKey } from '../tours/TourKeys';
import { TourTarget } from '../tours/TourTarget';
import classes from './NavigationBar.module.css';

/** One of the places that a bar or a rail leads to. */
export interface Destination {
  readonly label: string;
  readonly icon: string;
  readonly selectedIcon: string;
  readonly route: string;
  readonly tourKey?: TourKey;
}

export interface NavigationProps {
  destinations: readonly Destination[];
  selected: number;
  onSelected: (route: string) => void;
}

export function NavigationBar({ destinations, selected, onSelected }: NavigationProps) {
  return (
    <nav className={classes.bar} data-keep-clear>
      {destinations.map(({ label, icon, selectedIcon, route, tourKey }, index) => (
        <MaybeTourTarget key={route} tourKey={tourKey}>
          <button
            type="button"
            className={classes.destination}
            aria-current={index === selected ? 'page' : undefined}
            onClick={() => onSelected(route)}
          >
            <span className={classes.icon}>
              {index === selected ? (
                <TabIconPop>
                  <Icon path={selectedIcon} />
                </TabIconPop>
              ) : (
                <Icon path={icon} />
              )}
            </span>
            {label}
          </button>
        </MaybeTourTarget>
      ))}
      <SlidingTabIndicator count={destinations.length} index={selected} />
    </nav>
  );
}

export function MaybeTourTarget({ tourKey, children }: { tourKey?: TourKey; children: ReactNode }) {
  return tourKey ? <TourTarget tourKey={tourKey}>{children}</TourTarget> : children;
}
