import { family } from '~/core/container';
import { vehicleExtraDetailsRepositoryProvider } from '~/data/providers/vehicleExtraDetailsRepositoryProvider';
import { ownPagesData } from '~/features/providers/serverData';

/** By vehicle id. */
export const vehicleExtraDetailsProvider = family((vehicleId: string) =>
  ownPagesData('vehicleExtraDetails', vehicleExtraDetailsRepositoryProvider, (details) => details.load(vehicleId)),
);
