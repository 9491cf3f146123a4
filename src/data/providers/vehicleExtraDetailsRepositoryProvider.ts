import { provider } from '~/core/container';
import {
  ApiVehicleExtraDetailsRepository,
  type VehicleExtraDetailsRepository,
} from '~/data/api/ApiVehicleExtraDetailsRepository';

export const vehicleExtraDetailsRepositoryProvider = provider(
  (): VehicleExtraDetailsRepository => new ApiVehicleExtraDetailsRepository(),
  {
    name: 'vehicleExtraDetailsRepository',
  },
);
