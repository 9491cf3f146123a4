/*
 * Loads a vehicle by its id into the edit page and hands it to the form, while the customers and
 * the vehicle catalog are asked for ahead.
 */
import { useAhead } from '~/core/data/useAhead';
import { customersProvider } from '~/features/providers/customers';
import { vehicleCatalogProvider } from '~/features/vehicle_catalog/vehicleCatalogProvider';
import { EditPage } from '~/shared/widgets/EditPage';
import { editedVehicleProvider } from '../editedVehicleProvider';
import { VehicleForm } from './VehicleForm';

export function VehicleFormScreen({ id }: { id: string }) {
  useAhead([customersProvider, vehicleCatalogProvider]);
  return (
    <EditPage title="Aracı Düzenle" source={editedVehicleProvider(id)}>
      {(vehicle) => <VehicleForm vehicle={vehicle} />}
    </EditPage>
  );
}
