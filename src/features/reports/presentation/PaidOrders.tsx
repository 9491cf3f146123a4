import { useDeferredValue } from 'react';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ListTile } from '~/ui/ListTile';
import classes from './MonthlyCollections.module.css';
import { useOrderNames } from './useOrderNames';

/** Who has paid. Drawn once the figures above it are there. */
export function PaidOrders({ orders }: { orders: readonly ServiceOrder[] }) {
  const router = useRouter();
  const { plateOf, customerOf } = useOrderNames();
  const drawn = useDeferredValue(orders, []);
  return (
    <ul className={classes.paid}>
      {drawn.map((order) => (
        <li key={order.id}>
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
        </li>
      ))}
    </ul>
  );
}
