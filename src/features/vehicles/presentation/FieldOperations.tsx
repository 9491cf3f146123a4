/*
 * Shows a card with tiles, each of which opens a page under the vehicle's own route. The tiles are
 * drawn from one table, in its order, so a further page is a further row there.
 */
import handyman from 'icon:handyman';
import keyIcon from 'icon:key';
import locationOn from 'icon:location_on';
import notifications from 'icon:notifications';
import { useRouter } from '~/core/router';
import { path } from '~/core/utils/path';
import { RvActionGrid } from '~/shared/widgets/RvActionGrid';
import { RvIconActionTile } from '~/shared/widgets/RvIconActionTile';
import { SectionCard } from '~/shared/widgets/SectionCard';

/**
 * The page name serves as React key, as the end of the route and in dataKey: for vehicle 7, "key"
 * gives /vehicles/7/key and vehicle-key. Renaming one here therefore needs a route of that name.
 */
const operations = [
  { page: 'parking', label: 'Park Konumu', icon: locationOn },
  { page: 'key', label: 'Anahtar Takibi', icon: keyIcon },
  { page: 'reminders', label: 'Hatırlatmalar', icon: notifications },
];

export function FieldOperations({ vehicleId }: { vehicleId: string }) {
  const router = useRouter();
  return (
    <SectionCard title="Saha Operasyonu" icon={handyman}>
      <RvActionGrid>
        {operations.map(({ page, label, icon }) => (
          <RvIconActionTile
            key={page}
            icon={icon}
            label={label}
            onTap={() => void router.push(path`/vehicles/${vehicleId}/${page}`)}
            dataKey={`vehicle-${page}`}
          />
        ))}
      </RvActionGrid>
    </SectionCard>
  );
}
