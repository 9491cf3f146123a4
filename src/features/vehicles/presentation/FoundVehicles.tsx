/*
 * Shows the vehicles that match a search text, narrowed on request to those with an order in one
 * status. Vehicles and orders come from separate providers and are joined here by vehicle id.
 * Whatever is found is drawn at once; that nothing was found is said only when the list is whole
 * and the orders, if they matter, are there.
 */
import add from 'icon:add';
import directionsCar from 'icon:directions_car';
import { useDeferredValue, useMemo } from 'react';
import { useWatch } from '~/core/container';
import { useLongList } from '~/core/data/useLongList';
import { useRouter } from '~/core/router';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { BosPlaka } from '~/shared/widgets/BosPlaka';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { SkeletonList } from '~/ui/SkeletonList';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { VirtualList } from '~/ui/VirtualList';
import { latestOrdersProvider } from '../latestOrdersProvider';
import { plateOrWords } from '../plateOrWords';
import { FoundVehicleCard } from './FoundVehicleCard';
import classes from './VehicleSearchScreen.module.css';

interface FoundVehiclesProps {
  query: string;
  /** Only those with an order in this status. */
  status?: ServiceOrderStatus;
}

export function FoundVehicles({ query, status }: FoundVehiclesProps) {
  const source = vehiclesProvider(query);
  const found = useLongList(source);
  useListenReloadError(source);
  const orders = useWatch(ordersProvider());
  // Deferred, so that a change in the latest orders is drawn in a later render of lower priority
  // and does not hold up typing or scrolling.
  const { value: latestOrder } = useDeferredValue(useWatch(latestOrdersProvider));
  const shown = useMemo(() => {
    if (!status) return found.value;
    // A vehicle with several orders in this status counts once. While the orders have no value the
    // set is empty and every vehicle drops out, which isMissing below keeps from passing for a
    // real result.
    const ids = new Set(orders.value?.filter((order) => order.status === status).map(({ vehicleId }) => vehicleId));
    return found.value?.filter(({ id }) => ids.has(id));
  }, [found.value, orders.value, status]);

  // Asked before loading and error, so vehicles that are already there stay on screen while more
  // are coming or after a reload has failed.
  if (shown?.length) {
    return (
      <div className={classes.list}>
        <VirtualList items={shown} keyOf={({ id }) => id} itemHeight={118} label="Araçlar">
          {(vehicle) => <FoundVehicleCard vehicle={vehicle} lastOrder={latestOrder?.(vehicle.id)} />}
        </VirtualList>
      </div>
    );
  }
  const isMissing = status && !orders.hasValue;
  if (found.isWhole && !isMissing) return <NothingFound query={query} />;
  // The source that is being waited for decides: the orders if a status is chosen and they have no
  // value, otherwise the vehicles.
  const { loading, error } = isMissing ? orders : found;
  return loading ? <SkeletonList count={5} itemHeight={88} /> : <ErrorRetry error={error} />;
}

function NothingFound({ query }: { query: string }) {
  const router = useRouter();
  const access = useWatch(currentUserProvider, (user) => user?.access);
  // Both rights are needed, since the way out takes in a vehicle and opens an order for it.
  // Without them neither subtitle nor action is passed on.
  const mayTakeIn = RolePermissions.canCreateOrders(access) && RolePermissions.canManageVehicles(access);
  // The query goes along as typed, not as the title shows it. Encoding keeps a space or an
  // ampersand from breaking the address: "34 ABC" becomes plate=34%20ABC.
  const takeIn = () => void router.push(`/intake?plate=${encodeURIComponent(query)}`);
  return (
    <EmptyState
      icon={directionsCar}
      art={<BosPlaka width={132} />}
      title={query ? `"${plateOrWords(query)}" için kayıt bulunamadı` : 'Kayıtlı araç bulunamadı'}
      subtitle={mayTakeIn ? 'Bu plakayla aracı kabul edip iş emri açabilirsiniz.' : undefined}
      actionLabel="Aracı Kabul Et"
      actionIcon={add}
      onAction={mayTakeIn ? takeIn : undefined}
    />
  );
}
