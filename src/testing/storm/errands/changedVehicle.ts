/*
 * Changes a vehicle's notes by way of the form's draft and sends the result together with the
 * vehicle as it was loaded.
 */
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { editedVehicleProvider } from '~/features/vehicles/editedVehicleProvider';
import { VehicleDraft } from '~/features/vehicles/VehicleDraft';
import type { Errand } from '../Errand';

const errand: Errand = {
  path: '/vehicles',
  shares: { vehicles: ['color', 'model', 'notes'] },
  async play(page) {
    const { id } = await page.choose(vehiclesProvider());
    const vehicle = await page.load(editedVehicleProvider(id));
    const draft = new VehicleDraft(vehicle);
    const notes = page.text('Not');
    draft.texts.notes.text = notes;
    // The draft turns all its fields back into a vehicle, not just the notes. The owner is handed
    // in from the loaded vehicle, so he stays the same.
    const edited = draft.toVehicle(vehicle.customerId);
    await page.pause(2, 40);
    await page.save(() => page.read(vehicleRepositoryProvider).updateVehicle(edited, [vehicle]), {
      table: 'vehicles',
      id,
      fields: { notes },
      found: { notes: vehicle.notes },
    });
  },
};
export default errand;
