import directionsCar from 'icon:directions_car';
import locationOn from 'icon:location_on';
import map from 'icon:map';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { parkingRepositoryProvider } from '~/data/providers/parkingRepositoryProvider';
import { VehicleParkingLocation } from '~/domain/entities/VehicleParkingLocation';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { openInMaps } from '~/ui/openInMaps';
import type { useChange } from '~/ui/saving/useChange';
import { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import classes from './CurrentPlace.module.css';

interface CurrentPlaceProps {
  vehicleId: string;
  /** None while the vehicle is not parked. */
  place: VehicleParkingLocation | undefined;
  changer: ReturnType<typeof useChange>;
}

export function CurrentPlace({ vehicleId, place, changer: { saving, change } }: CurrentPlaceProps) {
  const context = useAppContext();
  const { saving: opening, save: open } = useSave();
  if (!place) {
    return (
      <SectionCard title="Güncel Konum" icon={locationOn}>
        <Text color={rvTokens.textSecondary}>Aracın aktif park kaydı yok.</Text>
      </SectionCard>
    );
  }
  const { latitude, longitude, zoneName, addressText, locationNote, parkedAt } = place;
  const release = () =>
    change(() => context.container.read(parkingRepositoryProvider).releaseParking(vehicleId, place), {
      done: 'Park kaydı kapatıldı.',
    });
  return (
    <SectionCard title="Güncel Konum" icon={locationOn}>
      <InfoRow label="Konum" value={VehicleParkingLocation.title(place)} />
      {zoneName && addressText && <InfoRow label="Yer tarifi" value={addressText} />}
      {locationNote && <InfoRow label="Not" value={locationNote} />}
      <InfoRow label="Park zamanı" value={FormatUtils.dateTime(parkedAt)} />
      <div className={classes.actions}>
        {latitude !== undefined && longitude !== undefined && (
          <Button
            wide
            icon={map}
            enabled={!opening}
            onPressed={() =>
              void open(() => openInMaps({ latitude, longitude }, 'Park Konumu'), {
                changesData: false,
                failed: errorText,
              })
            }
            dataKey="parking-open-maps"
          >
            Haritada Aç
          </Button>
        )}
        <Button
          variant="outlined"
          wide
          icon={directionsCar}
          enabled={!saving}
          onPressed={release}
          dataKey="parking-release"
        >
          Aracı Park Yerinden Al
        </Button>
      </div>
    </SectionCard>
  );
}
