/*
 * Provides the vehicle repository as the domain interface, with the API class doing the work.
 */
import { provider } from '~/core/container';
import { ApiVehicleRepository } from '~/data/api/ApiVehicleRepository';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';

export const vehicleRepositoryProvider = provider((): VehicleRepository => new ApiVehicleRepository(), {
  name: 'vehicleRepository',
});
