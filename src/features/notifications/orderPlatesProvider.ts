import { futureProvider } from '~/core/container';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';

/** The plates of the vehicles, as they are shown, by the ids of their orders. */
export const orderPlatesProvider = futureProvider(
  async (ref) => {
    const [orders, vehicles] = await Promise.all([
      ref.watch(ordersProvider().future),
      ref.watch(vehiclesProvider().future),
    ]);
    const plates = new Map(vehicles.map(({ id, plateDisplay }) => [id, plateDisplay]));
    return new Map(orders.map(({ id, vehicleId }) => [id, plates.get(vehicleId)]));
  },
  { name: 'orderPlates' },
);
