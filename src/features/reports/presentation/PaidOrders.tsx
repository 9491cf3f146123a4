/*
 * Lists the orders that it is given by plate and customer, with the work done and the amount paid,
 * and opens the payment page of the one that is tapped. It filters nothing itself, so an order
 * with nothing paid would be listed too. The work falls back from completed to planned to a dash.
 */
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ListTile } from '~/ui/ListTile';
import { VirtualList } from '~/ui/VirtualList';
import classes from './MonthlyCollections.module.css';
import { useOrderNames } from './useOrderNames';

export function PaidOrders({ orders }: { orders: readonly ServiceOrder[] }) {
  const router = useRouter();
  // Both lookups give a dash for a vehicle or customer that is not found, so the title never lacks
  // a part.
  const { plateOf, customerOf } = useOrderNames();
  return (
    <VirtualList items={orders} keyOf={({ id }) => id} itemHeight={56}>
      {(order) => (
        <ListTile
          dense
          flush
          title={`${plateOf(order)} • ${customerOf(order)}`}
          subtitle={<span className={classes.work}>{order.completedWork || order.plannedWork || '-'}</span>}
          trailing={
            <span className={classes.amount} style={{ color: accentText(SignalColor.green) }}>
              {FormatUtils.tl(order.paidAmount)}
            </span>
          }
          onTap={() => void router.push(path`/orders/${order.id}/payment`)}
        />
      )}
    </VirtualList>
  );
}
