import receipt from 'icon:receipt_long';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { IconButton } from '~/ui/IconButton';
import { Parts } from '~/ui/Parts';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { canOrderParts } from '../canOrderParts';
import { nearbySuppliersProvider, partsSearchProvider } from '../supplierProviders';
import { NearbySuppliers } from './NearbySuppliers';
import { OrderRightNote } from './OrderRightNote';
import { PartsSearchField } from './PartsSearchField';
import { PartsSearchResults } from './PartsSearchResults';
import { SupplierCartAction } from './SupplierCartAction';
import { supplierMuted } from './supplierMuted';

/** Where a part can be had nearby, and for how much. */
export function PartsSuppliersScreen() {
  const { container, router } = useAppContext();
  const canOrder = useWatch(currentUserProvider, canOrderParts);
  const [query, setQuery] = useState('');

  const search = (text: string) => {
    // The same words again mean: look once more.
    if (text) container.invalidate(partsSearchProvider(text));
    setQuery(text);
  };
  const refresh = () => {
    container.invalidate(nearbySuppliersProvider);
    if (query) container.invalidate(partsSearchProvider(query));
    return container.read(nearbySuppliersProvider.future);
  };
  return (
    <Scaffold
      title="Parçacılar"
      contentWidth={720}
      actions={
        <>
          <IconButton
            icon={receipt}
            tooltip="Parça taleplerim"
            onPressed={() => void router.push('/supplier-orders')}
            dataKey="supplier-orders-action"
          />
          {canOrder && <SupplierCartAction />}
        </>
      }
    >
      <PlateRefreshIndicator onRefresh={refresh}>
        <Parts>
          <Text {...supplierMuted(14)}>
            Parçayı arayın, yakındaki parçacıların fiyatını önceden görün, hazırlatın; hazır olunca gidip alın. Fiyatlar
            KDV dahil. Ödeme parçacıya yapılır; Ravelo ödeme almaz, komisyon almaz.
          </Text>
          {!canOrder && <OrderRightNote dataKey="supplier-role-note" />}
          <PartsSearchField query={query} onSearched={search} />
          {query && <PartsSearchResults query={query} canOrder={canOrder} />}
          <NearbySuppliers />
        </Parts>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}
