/*
 * Shows the signed-in owner's vehicles as cards, or a sign-in page while the session has no
 * account. The list comes from garageProvider through AccountLoaded, and pulling to refresh
 * reloads that same provider. Adding a vehicle is offered in one of two places, depending on
 * whether the list is empty, and both lead to the same path.
 */
import add from 'icon:add';
import directionsCar from 'icon:directions_car';
import { useContainer, useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Fab } from '~/ui/Fab';
import { Scaffold } from '~/ui/Scaffold';
import { AccountLoaded } from '../../session/AccountLoaded';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { NEW_VEHICLE_PATH } from '../garagePaths';
import { garageProvider } from '../garageProviders';
import { GarageSignIn } from './GarageSignIn';
import { GarageVehicleCard } from './GarageVehicleCard';

const TITLE = 'Garajım';

/** A vehicle owner's vehicles, and what is due next on each. */
export function GarageScreen() {
  // Garage is mounted only with an account, so this screen does not watch garageProvider for
  // somebody who is signed out.
  const isSignedIn = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  return isSignedIn ? <Garage /> : <GarageSignIn title={TITLE} />;
}

function Garage() {
  const container = useContainer();
  const router = useRouter();
  // Without a value the list counts as empty, so the button stays away until vehicles are there.
  // With two vehicles it is 2 > 0 and the button shows; with none, the empty state carries the
  // action instead.
  const hasVehicles = useWatch(garageProvider, ({ value = [] }) => value.length > 0);
  const addVehicle = () => void router.push(NEW_VEHICLE_PATH);
  return (
    <Scaffold
      title={TITLE}
      contentWidth={640}
      fab={hasVehicles && <Fab icon={add} label="Araç ekle" onPressed={addVehicle} dataKey="garage-add" />}
    >
      <AccountLoaded source={garageProvider} failure="Araçlar yüklenemedi">
        {(vehicles) => (
          <PlateRefreshIndicator onRefresh={() => container.refresh(garageProvider)}>
            {vehicles.map((vehicle) => (
              <GarageVehicleCard key={vehicle.id} vehicle={vehicle} />
            ))}
            {vehicles.length === 0 && (
              <EmptyState
                icon={directionsCar}
                title="Garajın boş"
                subtitle="İlk aracını ekle; tarihlerini girince yaklaşınca hatırlatırız."
                actionLabel="Araç ekle"
                onAction={addVehicle}
              />
            )}
          </PlateRefreshIndicator>
        )}
      </AccountLoaded>
    </Scaffold>
  );
}
