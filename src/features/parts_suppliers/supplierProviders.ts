import { family, futureProvider, type Ref } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { supplierRepositoryProvider } from '~/data/providers/supplierRepositoryProvider';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';

/** For the signed-in workshop: the next one gets its own. A refreshed record of the same one loads nothing anew. */
function suppliersFor(ref: Ref) {
  ref.watch(currentBusinessProvider, (business) => business?.id);
  return ref.watch(supplierRepositoryProvider);
}

export const partsSearchProvider = family((query: string) =>
  futureProvider((ref) => suppliersFor(ref).search(query), { name: 'partsSearch' }),
);

export const nearbySuppliersProvider = futureProvider(
  (ref) => {
    ref.watch(dataVersionProvider);
    return suppliersFor(ref).nearby();
  },
  { name: 'nearbySuppliers' },
);

export const supplierCardProvider = family((id: number) =>
  futureProvider((ref) => suppliersFor(ref).supplier(id), { name: 'supplierCard' }),
);

export const supplierOrderProvider = family((id: number) =>
  futureProvider(
    (ref) => {
      ref.watch(dataVersionProvider);
      return suppliersFor(ref).order(id);
    },
    { name: 'supplierOrder' },
  ),
);
