import errorCircle from 'icon:error';
import { useWatch } from '~/core/container';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { vehicleProvider } from '~/features/providers/vehicles';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { VehicleFile } from './VehicleFile';

export function VehicleDetailScreen({ id }: { id: string }) {
  const source = vehicleProvider(id);
  const { value: vehicle, hasValue } = useWatch(source);
  useListenReloadError(source);

  if (vehicle) return <VehicleFile vehicle={vehicle} />;
  if (!hasValue) {
    return (
      <Scaffold>
        <CentredProgress />
      </Scaffold>
    );
  }
  return (
    <Scaffold title="Araç">
      <EmptyState icon={errorCircle} title="Araç bulunamadı" />
    </Scaffold>
  );
}
