/*
 * Draws a bar of tab buttons and holds no state: `selected` decides which one is marked, and a
 * click only reports its route. The parent has to pass a new index for the mark to move.
 */
import { TabIconPop } from '~/core/theme/motion/TabIconPop';
import { Icon } from '~/ui/Icon';
import type { TourKey } from '../tours/TourKeys';
import { TourTarget } from '../tours/TourTarget';
import classes from './NavigationBar.module.css';
import { SlidingTabIndicator } from './SlidingTabIndicator';

/** One of the places that a bar or a rail leads to. */
export interface Destination {
  readonly label: string;
  readonly icon: string;
  readonly selectedIcon: string;
  /**
   * Serves as the React key as well, so no two destinations of a bar may share it.
   */
  readonly route: string;
  readonly tourKey?: TourKey;
}

export interface NavigationProps {
  destinations: readonly Destination[];
  /**
   * An index into `destinations`, not a route. One that matches no entry leaves every button
   * unmarked.
   */
  selected: number;
  /**
   * Runs for a click on the tab already selected too.
   */
  onSelected: (route: string) => void;
}

export function NavigationBar({ destinations, selected, onSelected }: NavigationProps) {
  return (
    <nav className={classes.bar} data-keep-clear>
      {destinations.map(({ label, icon, selectedIcon, route, tourKey }, index) => (
        <TourTarget key={route} tourKey={tourKey}>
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
        </TourTarget>
      ))}
      <SlidingTabIndicator count={destinations.length} index={selected} />
    </nav>
  );
}
