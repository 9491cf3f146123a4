import { EditPage } from '~/shared/widgets/EditPage';
import { editedVehicleProvider } from '../editedVehicleProvider';
import { VehicleForm } from './VehicleForm';

export function VehicleFormScreen({ id }: { id: string }) {
  return (
    <EditPage title="Aracı Düzenle" source={editedVehicleProvider(id)}>
      {(vehicle) => <VehicleForm vehicle={vehicle} />}
    </EditPage>
  );
}
