import { family, futureProvider } from '~/core/container';
import { StateError } from '~/core/utils/errors';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';

/** Asked for afresh by each form, so that a save does not undo what others changed since; then it stays as it is. */
export const editedVehicleProvider = family((id: string) =>
  futureProvider(
    async (ref) => {
      const vehicle = await ref.read(vehicleRepositoryProvider).getVehicle(id);
      if (!vehicle) throw new StateError('Araç bulunamadı.');
      return vehicle;
    },
    { name: 'editedVehicle' },
  ),
);
