/*
 * Lays out one loaded order from top to bottom: reference, status and payment, then notices,
 * history, items, the supplier and the actions. It fetches nothing for the first showing, as the
 * order comes in as a prop. Pulling down refreshes the provider for the order's id, and the parts
 * below are drawn from that same order.
 */
import { useContainer, useWatch } from '~/core/container';
import type { SupplierOrder } from '~/domain/entities/SupplierOrder';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Parts } from '~/ui/Parts';
import { Text } from '~/ui/Text';
import { canOrderParts } from '../canOrderParts';
import { supplierOrderProvider } from '../supplierProviders';
import { OrderedItems } from './OrderedItems';
import { OrderSupplierCard } from './OrderSupplierCard';
import { StatusHistory } from './StatusHistory';
import { SupplierOrderActions } from './SupplierOrderActions';
import { SupplierOrderNotice } from './SupplierOrderNotice';
import { SupplierStatusPill } from './SupplierStatusPill';

export function SupplierOrderView({ order }: { order: SupplierOrder }) {
  // Needed for the refresh alone. It must name the provider the page above reads, or the pull
  // would load an order that nobody shows.
  const container = useContainer();
  // Guards the actions and nothing else: a user without the right to order can still read the
  // whole page. Which actions then appear is up to the flags on the order.
  const canOrder = useWatch(currentUserProvider, canOrderParts);
  // `note` and `supplier` may be missing, and their parts are then left out. The reference goes
  // along to the supplier's card.
  const { id, reference, status, statusLabel, paymentLabel, note, supplier } = order;
  return (
    <PlateRefreshIndicator onRefresh={() => container.refresh(supplierOrderProvider(id))}>
      <Parts>
        <Card padding={14}>
          <RvSplitWrap>
            <Text heading size={17} weight={800}>
              {reference}
            </Text>
            <SupplierStatusPill status={status} label={statusLabel} dataKey="supplier-order-status" />
          </RvSplitWrap>
          <Text dataKey="supplier-order-payment">{`Ödeme: ${paymentLabel} (parçacıya ödenir)`}</Text>
          {note && <Note>{`Not: ${note}`}</Note>}
        </Card>
        <SupplierOrderNotice order={order} />
        <StatusHistory order={order} />
        <OrderedItems order={order} />
        {supplier && <OrderSupplierCard supplier={supplier} reference={reference} />}
        {canOrder && <SupplierOrderActions order={order} />}
      </Parts>
    </PlateRefreshIndicator>
  );
}
