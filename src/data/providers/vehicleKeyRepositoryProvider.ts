/*
 * Provides the vehicle key repository, with the API class made in the factory and the interface
 * exposed.
 */
import { provider } from '~/core/container';
import { ApiVehicleKeyRepository } from '~/data/api/ApiVehicleKeyRepository';
import type { VehicleKeyRepository } from '~/domain/repositories/VehicleKeyRepository';

export const vehicleKeyRepositoryProvider = provider((): VehicleKeyRepository => new ApiVehicleKeyRepository(), {
  name: 'vehicleKeyRepository',
});
