/*
 * Shows where a vehicle is parked, a form for a new place, and the list of recorded places, all
 * drawn from one load of the vehicle's parking data. The screen makes one changer and hands it to
 * both the current place and the form, so the two share it instead of each holding its own. The
 * rows of the list only display what they are given and start no change.
 */
import history from 'icon:history';
import locationOff from 'icon:location_off';
import locationOn from 'icon:location_on-fill';
import { useAhead } from '~/core/data/useAhead';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { VehicleParkingLocation } from '~/domain/entities/VehicleParkingLocation';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { useChange } from '~/ui/saving/useChange';
import { parkingZonesProvider, vehicleParkingProvider } from '../parkingProviders';
import { CurrentPlace } from './CurrentPlace';
import { NewPlaceForm } from './NewPlaceForm';

/** Where a vehicle stands while the workshop looks after it. */
export function ParkingScreen({ vehicleId }: { vehicleId: string }) {
  // Made here, above both users, because a changer made inside each child would know nothing of
  // the other child's work.
  const changer = useChange();
  // Called outside the loaded part, so the zones are named on the first render and not only once
  // the parking data has arrived.
  useAhead([parkingZonesProvider]);
  return (
    <LoadedPage title="Park Konumu" source={vehicleParkingProvider(vehicleId)}>
      {({ current, history: places }) => (
        <>
          <CurrentPlace vehicleId={vehicleId} place={current} changer={changer} />
          <NewPlaceForm vehicleId={vehicleId} changer={changer} />
          <SectionCard title="Konum Geçmişi" icon={history}>
            {places.length === 0 && <p>Henüz park kaydı yok.</p>}
            {places.map((place, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
              <PlaceTile key={i} place={place} />
            ))}
          </SectionCard>
        </>
      )}
    </LoadedPage>
  );
}

function PlaceTile({ place }: { place: VehicleParkingLocation }) {
  // The icon follows `isCurrent` and the text follows `releasedAt`, each on its own. Without a
  // release time the row shows just the start, not an arrow with nothing after it.
  const { isCurrent, parkedAt, releasedAt } = place;
  const { dateTime } = FormatUtils;
  return (
    <ListTile
      dense
      flush
      icon={
        isCurrent ? (
          <Icon path={locationOn} color={SignalColor.orange} />
        ) : (
          <Icon path={locationOff} color={rvTokens.textSecondary} />
        )
      }
      title={VehicleParkingLocation.title(place)}
      subtitle={releasedAt ? `${dateTime(parkedAt)} → ${dateTime(releasedAt)}` : dateTime(parkedAt)}
    />
  );
}
