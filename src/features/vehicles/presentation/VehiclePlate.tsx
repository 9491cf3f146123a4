import type { MouseEvent } from 'react';
import { useAppContext } from '~/core/router';
import { copyWithNotice } from '~/core/widgets/copyWithNotice';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { PlateHero } from '~/shared/widgets/PlateHero';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import classes from './VehiclePlate.module.css';

export function VehiclePlate({ vehicle: { id, plateDisplay } }: { vehicle: Vehicle }) {
  const context = useAppContext();
  const copy = (event: MouseEvent) => {
    event.preventDefault();
    void copyWithNotice(context, plateDisplay, 'Plaka');
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a long press, for which there is no control
    <div className={classes.plate} onContextMenu={copy} data-key="vehicle-plate-copy">
      <PlateHero tag={PlateHero.vehicle(id)}>
        <PlateWidget plate={plateDisplay} size={26} />
      </PlateHero>
    </div>
  );
}
