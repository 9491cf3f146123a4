import { type FutureProvider, family } from '~/core/container';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { findableRecord } from './findableRecord';
import { workshopData } from './serverData';

/** By what the server is to look for: a plate, or part of one. */
export const vehiclesProvider: (plate?: string) => FutureProvider<Vehicle[]> = family((plate) =>
  workshopData('vehicles', vehicleRepositoryProvider, (vehicles) => vehicles.getVehicles(plate), []),
);

export const vehicleProvider = findableRecord('vehicle', vehicleRepositoryProvider, (vehicles, id) =>
  vehicles.findVehicle(id),
);
