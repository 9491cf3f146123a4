import errorCircle from 'icon:error';
import { vehicleProvider } from '~/features/providers/vehicles';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { VehicleFile } from './VehicleFile';

export function VehicleDetailScreen({ id }: { id: string }) {
  const missing = <EmptyState icon={errorCircle} title="Araç bulunamadı" />;
  return (
    <RecordPage source={vehicleProvider(id)} title="Araç" missing={missing}>
      {(vehicle) => <VehicleFile vehicle={vehicle} />}
    </RecordPage>
  );
}
