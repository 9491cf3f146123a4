/*
 * Provides the vehicle extra details repository, binding the domain interface to its API class
 * apart from the main vehicle repository.
 */
import { provider } from '~/core/container';
import { ApiVehicleExtraDetailsRepository } from '~/data/api/ApiVehicleExtraDetailsRepository';
import type { VehicleExtraDetailsRepository } from '~/domain/repositories/VehicleExtraDetailsRepository';

export const vehicleExtraDetailsRepositoryProvider = provider(
  (): VehicleExtraDetailsRepository => new ApiVehicleExtraDetailsRepository(),
  {
    name: 'vehicleExtraDetailsRepository',
  },
);
