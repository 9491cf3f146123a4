import { useContainer, useWatch } from '~/core/container';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { editedVehicleProvider } from '../editedVehicleProvider';
import { VehicleForm } from './VehicleForm';

export function VehicleFormScreen({ id }: { id: string }) {
  const container = useContainer();
  const source = editedVehicleProvider(id);
  const { value: vehicle, loading, error } = useWatch(source);

  if (!vehicle && loading) {
    return (
      <Scaffold>
        <CentredProgress />
      </Scaffold>
    );
  }
  return (
    <Scaffold title="Aracı Düzenle" contentWidth={560}>
      {vehicle ? (
        <VehicleForm vehicle={vehicle} />
      ) : (
        <ErrorRetry error={error} onRetry={() => container.invalidate(source)} />
      )}
    </Scaffold>
  );
}
