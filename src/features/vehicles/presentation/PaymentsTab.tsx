/*
 * Shows what is still owed for a vehicle, in total and order by order, to users who may see
 * amounts. Total and tiles both use ServiceOrder.remainingAmount, so they rest on the same figure
 * for each order.
 */
import lock from 'icon:lock';
import payments from 'icon:payments';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import { sumOf } from '~/core/utils/sumOf';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { useRight } from '~/features/auth/useRight';
import { ordersProvider } from '~/features/providers/orders';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { PaymentStatusChip } from '~/shared/widgets/PaymentStatusChip';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { VirtualList } from '~/ui/VirtualList';
import classes from './PaymentsTab.module.css';

export function PaymentsTab({ vehicle }: { vehicle: Vehicle }) {
  const seesAmounts = useRight(RolePermissions.seesAmounts);
  // Without the right Loaded is not mounted, so this tab does not watch the orders and no amount
  // gets as far as the screen.
  if (!seesAmounts) {
    return (
      <EmptyState icon={lock} title="Yetkiniz yok" subtitle="Ödeme bilgilerini görüntüleme yetkiniz bulunmuyor." />
    );
  }
  return (
    <Loaded source={ordersProvider(vehicle.id)}>
      {(orders) =>
        orders.length === 0 ? <EmptyState icon={payments} title="Ödeme kaydı yok" /> : <Account orders={orders} />
      }
    </Loaded>
  );
}

function Account({ orders }: { orders: readonly ServiceOrder[] }) {
  // Runs over all orders, closed ones too: 500 and 250 remaining make 750. map also passes index
  // and list, so remainingAmount must not gain an optional second parameter unnoticed.
  const owed = sumOf(orders.map(ServiceOrder.remainingAmount));
  // Green needs a sum of exactly zero; any other, even one below zero, is red. The one colour then
  // serves both the tint of the card and the amount.
  const color = owed === 0 ? SignalColor.green : SignalColor.red;
  return (
    <>
      <Card padding={16} color={tintedCard(color, 0.06)}>
        <div className={classes.owed}>
          <b>Toplam Kalan</b>
          <span style={{ color: accentText(color) }}>{FormatUtils.tl(owed)}</span>
        </div>
      </Card>
      <VirtualList items={orders} keyOf={({ id }) => id} itemHeight={80}>
        {(order) => (
          <Card>
            <PaymentTile order={order} />
          </Card>
        )}
      </VirtualList>
    </>
  );
}

function PaymentTile({ order }: { order: ServiceOrder }) {
  const router = useRouter();
  const { intakeAt, paidAmount, paymentStatus } = order;
  // Taken off their object and called without it, so neither function may rely on this.
  const { date, tl } = FormatUtils;
  // The title carries the revenue amount, the subtitle what is paid and what remains of it. A tap
  // leads to the payment page of the order, not to the order itself as in OrderTile.
  return (
    <ListTile
      title={<b>{`${date(intakeAt)} — ${tl(ServiceOrder.revenueAmount(order))}`}</b>}
      subtitle={`Ödenen: ${tl(paidAmount)} • Kalan: ${tl(ServiceOrder.remainingAmount(order))}`}
      trailing={<PaymentStatusChip status={paymentStatus} />}
      onTap={() => void router.push(path`/orders/${order.id}/payment`)}
    />
  );
}
