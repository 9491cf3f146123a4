import { type Container, type FutureProvider, family } from '~/core/container';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { recordData, workshopData } from './serverData';
import { withRecord } from './withRecord';

/** By what the server is to look for: a plate, or part of one. */
export const vehiclesProvider: (plate?: string) => FutureProvider<Vehicle[]> = family((plate) =>
  workshopData(
    'vehicles',
    vehicleRepositoryProvider,
    (vehicles, _, begin) => vehicles.getVehicles(plate, { begin }),
    [],
  ),
);

/** None when the workshop has no such vehicle. */
export const vehicleProvider = recordData('vehicle', vehicleRepositoryProvider, (vehicles, id) =>
  vehicles.findVehicle(id),
);

/** What a write has answered is how the vehicle stands, wherever it is shown. */
export function answerVehicle(container: Container, vehicle: Vehicle): Vehicle {
  container.answer(vehicleProvider(vehicle.id), vehicle);
  // The search page asks for all by an empty text.
  for (const all of [vehiclesProvider(), vehiclesProvider('')]) container.amend(all, withRecord(vehicle));
  return vehicle;
}
