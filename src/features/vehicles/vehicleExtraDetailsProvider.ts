import { family, futureProvider } from '~/core/container';
import { vehicleExtraDetailsRepositoryProvider } from '~/data/providers/vehicleExtraDetailsRepositoryProvider';

/** By vehicle id. Only their own form changes them, so other writes don't make them load anew. */
export const vehicleExtraDetailsProvider = family((vehicleId: string) =>
  futureProvider((ref) => ref.watch(vehicleExtraDetailsRepositoryProvider).load(vehicleId), {
    name: 'vehicleExtraDetails',
  }),
);
