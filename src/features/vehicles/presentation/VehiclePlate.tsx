/*
 * Shows a vehicle's plate inside a hero tagged with the vehicle's id, and copies the plate on a
 * long press.
 */
import { useAppContext } from '~/core/router';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { PlateHero } from '~/shared/widgets/PlateHero';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { useLongPress } from '~/ui/useLongPress';
import classes from './VehiclePlate.module.css';

export function VehiclePlate({ vehicle: { id, plateDisplay } }: { vehicle: Vehicle }) {
  const context = useAppContext();
  // Copying waits for the `lifted` promise, so nothing is copied while it is pending or if it
  // rejects.
  const longPress = useLongPress((lifted) => void lifted.then(() => copyWithNotice(context, plateDisplay, 'Plaka')));
  return (
    <div className={classes.plate} {...longPress} data-key="vehicle-plate-copy">
      <PlateHero tag={PlateHero.vehicle(id)}>
        <PlateWidget plate={plateDisplay} size={26} />
      </PlateHero>
    </div>
  );
}
