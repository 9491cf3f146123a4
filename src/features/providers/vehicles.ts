import { type FutureProvider, family } from '~/core/container';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { recordData, workshopData } from './serverData';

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
