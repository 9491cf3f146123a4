/*
 * Loads the vehicle being edited by its id from the repository, with its own not-found text.
 */
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { editedRecord } from '~/features/providers/editedRecord';

export const editedVehicleProvider = editedRecord(
  'editedVehicle',
  vehicleRepositoryProvider,
  (vehicles, id) => vehicles.findVehicle(id),
  'Araç bulunamadı.',
);
