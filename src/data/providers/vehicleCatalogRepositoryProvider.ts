/*
 * Provides the vehicle catalogue repository, typed as the concrete class without an interface.
 */
import { provider } from '~/core/container';
import { VehicleCatalogRepository } from '~/data/api/VehicleCatalogRepository';

export const vehicleCatalogRepositoryProvider = provider(() => new VehicleCatalogRepository(), {
  name: 'vehicleCatalogRepository',
});
