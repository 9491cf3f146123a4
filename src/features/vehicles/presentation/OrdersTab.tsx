/*
 * Lists the orders of a vehicle, each on a card of its own, once the provider has them. Where
 * there are none, it offers to open a new one.
 */
import build from 'icon:build';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { ordersProvider } from '~/features/providers/orders';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { VirtualList } from '~/ui/VirtualList';
import { OrderTile } from './OrderTile';
import { useNewOrder } from './useNewOrder';

export function OrdersTab({ vehicle }: { vehicle: Vehicle }) {
  // Called here and not in the function given to Loaded: a hook has to run at every render of this
  // component, also while the orders are loading or when there are some.
  const newOrder = useNewOrder(vehicle.id);
  return (
    <Loaded source={ordersProvider(vehicle.id)}>
      {(orders) =>
        orders.length === 0 ? (
          <EmptyState icon={build} title="Bu araç için iş emri yok" actionLabel="Yeni İş Emri" onAction={newOrder} />
        ) : (
          <VirtualList items={orders} keyOf={({ id }) => id} itemHeight={80}>
            {(order) => (
              <Card>
                <OrderTile order={order} />
              </Card>
            )}
          </VirtualList>
        )
      }
    </Loaded>
  );
}
