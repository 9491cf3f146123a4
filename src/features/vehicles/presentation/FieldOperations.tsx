import handyman from 'icon:handyman';
import notifications from 'icon:notifications';
import { useRouter } from '~/core/router';
import { path } from '~/core/utils/path';
import { RvActionGrid } from '~/shared/widgets/RvActionGrid';
import { RvIconActionTile } from '~/shared/widgets/RvIconActionTile';
import { SectionCard } from '~/shared/widgets/SectionCard';

export function FieldOperations({ vehicleId }: { vehicleId: string }) {
  const router = useRouter();
  return (
    <SectionCard title="Saha Operasyonu" icon={handyman}>
      <RvActionGrid>
        <RvIconActionTile
          icon={notifications}
          label="Hatırlatmalar"
          onTap={() => void router.push(path`/vehicles/${vehicleId}/reminders`)}
          dataKey="vehicle-reminders"
        />
      </RvActionGrid>
    </SectionCard>
  );
}
