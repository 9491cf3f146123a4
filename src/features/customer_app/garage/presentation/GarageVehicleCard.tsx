/*
 * Draws one vehicle of the garage as a card that opens the vehicle's page when tapped. Name,
 * subtitle and the next due date come from the GarageVehicle helpers, so the card itself only
 * chooses the icon and the colour.
 */
import chevronRight from 'icon:chevron_right';
import directionsCar from 'icon:directions_car';
import twoWheeler from 'icon:two_wheeler';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { GarageDate, GarageVehicle } from '~/domain/entities/GarageVehicle';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { vehiclePath } from '../garagePaths';
import { dueColor } from './dueColor';
import classes from './garage.module.css';

export function GarageVehicleCard({ vehicle }: { vehicle: GarageVehicle }) {
  const router = useRouter();
  // Can be missing, and then the subtitle stands alone. Label, countdown and colour are all read
  // from this one value, so they cannot speak of different dates.
  const next = GarageVehicle.nextDue(vehicle);
  return (
    <Card dataKey={`garage-vehicle-${vehicle.id}`}>
      <ListTile
        icon={
          <Icon
            path={vehicle.vehicleKind === 'motorcycle' ? twoWheeler : directionsCar}
            color={rvTokens.accentStrong}
          />
        }
        title={<span className={classes.name}>{GarageVehicle.title(vehicle)}</span>}
        subtitle={
          <>
            {GarageVehicle.subtitle(vehicle)}
            {next && (
              <span className={classes.due} style={{ color: dueColor(next.state) }}>
                {next.label}: {GarageDate.countdown(next)}
              </span>
            )}
          </>
        }
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push(vehiclePath(vehicle.id))}
      />
    </Card>
  );
}
