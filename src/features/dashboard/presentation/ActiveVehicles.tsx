/*
 * Lists the orders that are not closed, each joined to its vehicle by id and drawn as a tile. The
 * orders come from the parent, the vehicles from their provider, and nothing is listed until those
 * are there.
 */
import { useDeferredValue, useMemo } from 'react';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Text } from '~/ui/Text';
import { VirtualList } from '~/ui/VirtualList';
import { ActiveVehicleTile } from './ActiveVehicleTile';

interface ActiveVehiclesProps {
  orders: readonly ServiceOrder[];
  seesAmounts: boolean;
}

/** What stands in the workshop now. */
export function ActiveVehicles({ orders, seesAmounts }: ActiveVehiclesProps) {
  // Deferred, so that a new set of vehicles may redraw the list at lower priority. The error is
  // watched separately, so a retry can stand above vehicles that are already shown.
  const vehicles = useDeferredValue(useWatch(vehiclesProvider(), ({ value }) => value));
  const error = useWatch(vehiclesProvider(), ({ error }) => error);
  const active = useMemo(() => orders.filter((order) => !ServiceOrder.isClosed(order)), [orders]);
  return (
    <>
      {error !== undefined && <ErrorRetry compact error={error} />}
      {vehicles && active.length === 0 && <Text color={rvTokens.textMuted}>Şu anda serviste araç yok.</Text>}
      {vehicles && (
        <VirtualList items={active} keyOf={({ id }) => id} itemHeight={122} label="Aktif Araçlar">
          {(order) => {
            // Undefined when no vehicle has this id; the tile then uses its fallback texts.
            const vehicle = vehicles.find(({ id }) => id === order.vehicleId);
            return <ActiveVehicleTile order={order} vehicle={vehicle} seesAmounts={seesAmounts} />;
          }}
        </VirtualList>
      )}
    </>
  );
}
