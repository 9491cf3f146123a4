import { type Container, type FutureProvider, family } from '~/core/container';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { listedRecord, workshopData } from './serverData';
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

/** The search page asks for all by an empty text. */
const allVehicles = () => [vehiclesProvider(), vehiclesProvider('')];

/** None when the workshop has no such vehicle. */
export const vehicleProvider = listedRecord(
  'vehicle',
  vehicleRepositoryProvider,
  (vehicles, id) => vehicles.findVehicle(id),
  allVehicles,
);

/** What a write has answered is how the vehicle stands, wherever it is shown. */
export function answerVehicle(container: Container, vehicle: Vehicle): Vehicle {
  container.answer(vehicleProvider(vehicle.id), vehicle);
  for (const all of allVehicles()) container.amend(all, withRecord(vehicle));
  return vehicle;
}
