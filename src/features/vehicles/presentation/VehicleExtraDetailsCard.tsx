import tireRepair from 'icon:tire_repair';
import twoWheeler from 'icon:two_wheeler';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { Vehicle } from '~/domain/entities/Vehicle';
import { useRight } from '~/features/auth/useRight';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack } from '~/ui/showAppSnack';
import { vehicleExtraDetailsProvider } from '../vehicleExtraDetailsProvider';
import { VehicleExtraDetailsForm } from './VehicleExtraDetailsForm';

function received(value?: boolean): string {
  if (value === undefined) return '-';
  return value ? 'Teslim alındı' : 'Yok';
}

export function VehicleExtraDetailsCard({ vehicle }: { vehicle: Vehicle }) {
  const context = useAppContext();
  const { container } = context;
  const source = vehicleExtraDetailsProvider(vehicle.id);
  const { value: details = {}, loading, error } = useWatch(source);
  const mayEdit = useRight(RolePermissions.canManageVehicles);
  const motorcycle = Vehicle.isMotorcycle(vehicle);
  const { engineCc, keyCount, helmetReceived, bagReceived, accessoriesNote, size, dot } = details;

  const edit = async () => {
    try {
      // Nobody types over what the form could not show.
      const stored = error === undefined ? details : await container.refresh(source);
      if (!context.mounted) return;
      await showAppSheet(
        context,
        <VehicleExtraDetailsForm
          vehicleId={vehicle.id}
          motorcycle={motorcycle}
          initial={stored}
          onSaved={() => container.invalidate(source)}
        />,
      );
    } catch (failure) {
      if (context.mounted) showAppSnack(context, errorText(failure), 'error');
    }
  };

  return (
    <SectionCard
      title="Araç Ayrıntıları"
      icon={motorcycle ? twoWheeler : tireRepair}
      trailing={
        mayEdit && (
          <Button variant="text" enabled={!loading} onPressed={() => void edit()} dataKey="vehicle-extra-edit">
            Düzenle
          </Button>
        )
      }
      dataKey="vehicle-extra-details"
    >
      {motorcycle && (
        <>
          <InfoRow label="Motor hacmi" value={engineCc === undefined ? '-' : `${engineCc} cc`} />
          <InfoRow label="Anahtar sayısı" value={keyCount?.toString() ?? '-'} />
          <InfoRow label="Kask" value={received(helmetReceived)} />
          <InfoRow label="Çanta" value={received(bagReceived)} />
          {accessoriesNote && <InfoRow label="Aksesuar notu" value={accessoriesNote} />}
        </>
      )}
      <InfoRow label="Lastik ölçüsü" value={size ?? '-'} />
      <InfoRow label="Lastik DOT" value={dot ?? '-'} />
    </SectionCard>
  );
}
