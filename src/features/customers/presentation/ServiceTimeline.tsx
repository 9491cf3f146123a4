/*
 * Draws a customer's service visits as a timeline, each with a dot in the colour of its status and
 * a tile that opens the order. The parent supplies orders and vehicles; the timeline joins them by
 * vehicle id to put a plate on each visit. Whether amounts may be seen is passed down to the
 * tiles, which show either the revenue or a plain arrow.
 */
import chevronRight from 'icon:chevron_right';
import receipt from 'icon:receipt_long';
import { useRouter } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { serviceOrderStatusStyle } from '~/shared/statusStyles';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import pageClasses from './CustomerDetailScreen.module.css';
import classes from './ServiceTimeline.module.css';

/** Older visits count in the figures above, but are not listed. */
const SHOWN = 20;

interface ServiceTimelineProps {
  /** Newest first. */
  orders: readonly ServiceOrder[];
  /**
   * Used for their plates alone. An order whose vehicle is not among them is still listed, just
   * without a plate.
   */
  vehicles: readonly Vehicle[];
  seesAmounts: boolean;
}

export function ServiceTimeline({ orders, vehicles, seesAmounts }: ServiceTimelineProps) {
  // Built once per render, so each order finds its plate without searching the vehicles again.
  const plates = new Map(vehicles.map(({ id, plateDisplay }) => [id, plateDisplay]));
  // The list is cut from the front and not sorted here, so the order of the input decides what is
  // seen: of 25 visits the first 20 appear, and these are the latest only if the newest come
  // first.
  return (
    <section>
      <h2 className={pageClasses.heading}>Servis Geçmişi</h2>
      {orders.length === 0 && <Card padding={16}>Henüz servis kaydı yok.</Card>}
      <ol>
        {orders.slice(0, SHOWN).map((order) => (
          <li key={order.id} className={classes.item} data-key={`customer-timeline-${order.id}`}>
            <span className={classes.dot} style={{ background: serviceOrderStatusStyle(order.status).color }} />
            <OrderTile order={order} plate={plates.get(order.vehicleId)} seesAmounts={seesAmounts} />
          </li>
        ))}
      </ol>
    </section>
  );
}

interface OrderTileProps {
  order: ServiceOrder;
  /** None for a vehicle that has gone to somebody else. */
  plate?: string;
  seesAmounts: boolean;
}

function OrderTile({ order, plate, seesAmounts }: OrderTileProps) {
  const router = useRouter();
  // Worked out for each tile but placed in it only when seesAmounts is true; otherwise the arrow
  // takes its place.
  const revenue = <b className={classes.total}>{FormatUtils.tl(ServiceOrder.revenueAmount(order))}</b>;
  return (
    <Card>
      <ListTile
        icon={receipt}
        title={
          <span className={classes.title}>
            <b>{FormatUtils.date(order.intakeAt)}</b>
            {plate && <PlateWidget plate={plate} size={13} />}
            <StatusChip status={order.status} compact />
          </span>
        }
        subtitle={order.problemDescription && <span className={classes.problem}>{order.problemDescription}</span>}
        trailing={seesAmounts ? revenue : <Icon path={chevronRight} />}
        onTap={() => void router.push(path`/orders/${order.id}`)}
      />
    </Card>
  );
}
