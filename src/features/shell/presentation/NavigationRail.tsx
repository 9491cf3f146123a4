/*
 * Shows the destinations as buttons beside the page. It keeps no state: the caller says which one
 * is selected, and a click only reports the route, so the mark moves once the caller passes a new
 * index.
 */
import carRepair from 'icon:car_repair-fill';
import { TourTarget } from '~/shared/tours/TourTarget';
import type { NavigationProps } from '~/shared/widgets/NavigationBar';
import { BrandWordmark } from '~/ui/BrandWordmark';
import { Icon } from '~/ui/Icon';
import classes from './NavigationRail.module.css';

interface NavigationRailProps extends NavigationProps {
  /** Has room for the labels beside the icons. */
  extended: boolean;
}

/** What the navigation bar becomes on wide screens. */
export function NavigationRail({ destinations, selected, onSelected, extended }: NavigationRailProps) {
  // `extended` switches the class and adds the wordmark; the labels are rendered either way. The
  // selected button alone gets `aria-current`, as `undefined` leaves the attribute out, and tests
  // find the open tab by it.
  return (
    <nav className={extended ? `${classes.rail} ${classes.extended}` : classes.rail}>
      <div className={classes.brand}>
        <span className={classes.badge}>
          <Icon path={carRepair} size={28} />
        </span>
        {extended && <BrandWordmark size={16} />}
      </div>
      {destinations.map(({ label, icon, selectedIcon, route, tourKey }, index) => (
        <button
          key={route}
          type="button"
          className={classes.destination}
          aria-current={index === selected ? 'page' : undefined}
          onClick={() => onSelected(route)}
        >
          <TourTarget tourKey={tourKey}>
            <span className={classes.icon}>
              <Icon path={index === selected ? selectedIcon : icon} />
            </span>
          </TourTarget>
          {label}
        </button>
      ))}
    </nav>
  );
}
