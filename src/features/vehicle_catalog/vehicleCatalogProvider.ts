import { futureProvider, provider } from '~/core/container';
import { VehicleCatalogRepository } from './VehicleCatalogRepository';

export const vehicleCatalogRepositoryProvider = provider(() => new VehicleCatalogRepository(), {
  name: 'vehicleCatalogRepository',
});

/** Loaded once, when the first screen asks for it. */
export const vehicleCatalogProvider = futureProvider((ref) => ref.watch(vehicleCatalogRepositoryProvider).load(), {
  name: 'vehicleCatalog',
  autoDispose: false,
});
