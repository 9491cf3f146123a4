/*
 * Puts a supplier's card and its paged, searchable catalogue on one page. They load separately,
 * and the page makes do with what has arrived: the supplier can come from either source, and the
 * catalogue can be listed although the card failed. Chosen quantities are kept here and handed
 * down to the product cards. The right to order decides whether the cart action or a note about
 * that right is shown.
 */
import { useState } from 'react';
import { useController, useWatch } from '~/core/container';
import { usePagedList } from '~/core/data/usePagedList';
import { useAppContext } from '~/core/router';
import { supplierRepositoryProvider } from '~/data/providers/supplierRepositoryProvider';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Together } from '~/shared/widgets/Together';
import { CentredProgress } from '~/ui/CentredProgress';
import { Note } from '~/ui/Note';
import { Scaffold } from '~/ui/Scaffold';
import { canOrderParts } from '../canOrderParts';
import { SupplierCatalogue } from '../SupplierCatalogue';
import { supplierCardProvider } from '../supplierProviders';
import { PICK_UP_NOTE } from '../supplierTexts';
import { CatalogueSearchField } from './CatalogueSearchField';
import { OrderRightNote } from './OrderRightNote';
import { PagedRows } from './PagedRows';
import { ProductCard } from './ProductCard';
import { SupplierCartAction } from './SupplierCartAction';
import { SupplierHeader } from './SupplierHeader';

/** One supplier and all that can be had there. */
export function SupplierDetailScreen({ id }: { id: number }) {
  const { container } = useAppContext();
  const canOrder = useWatch(currentUserProvider, canOrderParts);
  const card = useWatch(supplierCardProvider(id));
  // The catalogue is built from a factory with the repository and this supplier's id;
  // `useController` below gives its state, and with it the re-renders.
  const catalogue = usePagedList(() => new SupplierCatalogue(container.read(supplierRepositoryProvider), id));
  const { items, error } = useController(catalogue);
  // Pieces chosen, by product id. A product without an entry counts as 1. The map is kept by the
  // page, so a number outlasts a card that a new search takes away. A change copies the map, since
  // React would take the same object for no change.
  const [quantities, setQuantities] = useState<ReadonlyMap<number, number>>(new Map());
  // The card's own value goes first; the supplier that came with the catalogue stands in for it
  // while the card is loading or when it has failed.
  const supplier = card.value ?? catalogue.supplier;
  // True once the card has stopped loading and neither source has given a supplier or a product.
  // If the catalogue has an error as well, the rows are left out below, so the page shows one
  // retry instead of two.
  const isUnknown = !supplier && !card.loading && items.length === 0;

  // Both sources start again, but the promise handed back is the catalogue's alone, so a pull to
  // refresh does not wait for the card.
  const refresh = () => {
    container.invalidate(supplierCardProvider(id));
    return catalogue.reload();
  };
  return (
    <Scaffold title={supplier?.name || 'Parçacılar'} contentWidth={720} actions={canOrder && <SupplierCartAction />}>
      <PlateRefreshIndicator onRefresh={refresh}>
        <Together sources={[supplierCardProvider(id)]} placeholder={<CentredProgress />}>
          {supplier && <SupplierHeader supplier={supplier} />}
          {isUnknown && <ErrorRetry compact error={card.error} onRetry={() => void refresh()} />}
          {!canOrder && <OrderRightNote />}
          <CatalogueSearchField onSearched={catalogue.search} />
          <Note>Fiyatlar KDV dahil. {PICK_UP_NOTE}</Note>
          {!(isUnknown && error) && (
            <PagedRows
              list={catalogue}
              empty={catalogue.query ? 'Bu aramaya uyan parça bulunamadı.' : 'Bu parçacının listede ürünü yok.'}
              keyPrefix="supplier-products"
            >
              {(product) => (
                <ProductCard
                  key={product.id}
                  product={product}
                  supplier={supplier}
                  canOrder={canOrder}
                  quantity={quantities.get(product.id) ?? 1}
                  onQuantityChanged={(quantity) => setQuantities((former) => new Map(former).set(product.id, quantity))}
                />
              )}
            </PagedRows>
          )}
        </Together>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}
