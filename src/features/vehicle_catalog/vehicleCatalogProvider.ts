import { futureProvider } from '~/core/container';
import { vehicleCatalogRepositoryProvider } from '~/data/providers/vehicleCatalogRepositoryProvider';

/** Loaded once, when the first screen asks for it. */
export const vehicleCatalogProvider = futureProvider((ref) => ref.watch(vehicleCatalogRepositoryProvider).load(), {
  name: 'vehicleCatalog',
  autoDispose: false,
});
