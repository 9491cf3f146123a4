import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Text } from '~/ui/Text';
import { ActiveVehicleTile } from './ActiveVehicleTile';

interface ActiveVehiclesProps {
  orders: readonly ServiceOrder[];
  seesAmounts: boolean;
}

/** What stands in the workshop now. */
export function ActiveVehicles({ orders, seesAmounts }: ActiveVehiclesProps) {
  const { value: vehicles, error } = useWatch(vehiclesProvider());
  const active = orders.filter((order) => !ServiceOrder.isClosed(order));
  const byId = new Map(vehicles?.map((vehicle) => [vehicle.id, vehicle]));
  return (
    <>
      {error !== undefined && <ErrorRetry compact error={error} />}
      {vehicles && active.length === 0 && <Text color={rvTokens.textMuted}>Şu anda serviste araç yok.</Text>}
      {vehicles &&
        active.map((order) => (
          <ActiveVehicleTile
            key={order.id}
            order={order}
            vehicle={byId.get(order.vehicleId)}
            seesAmounts={seesAmounts}
          />
        ))}
    </>
  );
}
