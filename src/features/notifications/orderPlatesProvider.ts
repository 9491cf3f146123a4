import { futureProvider } from '~/core/container';
import { bitByBit } from '~/core/utils/bitByBit';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';

/** The plates of the vehicles, as they are shown, by the ids of their orders. */
export const orderPlatesProvider = futureProvider(
  async (ref) => {
    const [orders, vehicles] = await Promise.all([
      ref.watch(ordersProvider().future),
      ref.watch(vehiclesProvider().future),
    ]);
    const ofVehicles = new Map(vehicles.map(({ id, plateDisplay }) => [id, plateDisplay]));
    const plates = new Map<string, string | undefined>();
    await bitByBit(orders, ({ id, vehicleId }) => void plates.set(id, ofVehicles.get(vehicleId)));
    return plates;
  },
  { name: 'orderPlates' },
);
