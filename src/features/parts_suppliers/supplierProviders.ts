import { family, futureProvider, type Ref } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { supplierRepositoryProvider } from '~/data/providers/supplierRepositoryProvider';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { ownPagesData } from '~/features/providers/serverData';

/** For the signed-in workshop: the next one gets its own. A refreshed record of the same one loads nothing anew. */
function suppliersFor(ref: Ref) {
  ref.watch(dataVersionProvider);
  ref.watch(currentBusinessProvider, (business) => business?.id);
  return ref.watch(supplierRepositoryProvider);
}

export const partsSearchProvider = family((query: string) =>
  ownPagesData('partsSearch', supplierRepositoryProvider, (suppliers) => suppliers.search(query)),
);

export const nearbySuppliersProvider = futureProvider((ref) => suppliersFor(ref).nearby(), { name: 'nearbySuppliers' });

export const supplierCardProvider = family((id: number) =>
  ownPagesData('supplierCard', supplierRepositoryProvider, (suppliers) => suppliers.supplier(id)),
);

export const supplierOrderProvider = family((id: number) =>
  futureProvider((ref) => suppliersFor(ref).order(id), { name: 'supplierOrder' }),
);
