/*
 * Draws one order as a pressable card with plate, delivery day, vehicle title, status and, where
 * allowed, what is left to pay. The id of the recently opened order is shared state: the tile
 * whose order matches it is highlighted, and clears it when the highlight has finished.
 */
import payments from 'icon:payments';
import { useContainer, useWatch } from '~/core/container';
import { useToday } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { HighlightEntrance } from '~/core/theme/motion/HighlightEntrance';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { Vehicle } from '~/domain/entities/Vehicle';
import { recentlyOpenedOrderIdProvider } from '~/features/quick_intake/recentlyOpenedOrderIdProvider';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { Card } from '~/ui/Card';
import { PressableScale } from '~/ui/PressableScale';
import classes from './ActiveVehicleTile.module.css';

interface ActiveVehicleTileProps {
  order: ServiceOrder;
  /**
   * May be missing; the tile then shows a dash for the plate and a general word for the title, and
   * still opens the order.
   */
  vehicle?: Vehicle;
  seesAmounts: boolean;
}

/** One vehicle that is here. It shines once when it has just been taken in. */
export function ActiveVehicleTile({ order, vehicle, seesAmounts }: ActiveVehicleTileProps) {
  const today = useToday();
  const router = useRouter();
  const container = useContainer();
  const isNew = useWatch(recentlyOpenedOrderIdProvider, (id) => id === order.id);
  const endShine = () => {
    // Reads the state at the moment the highlight ends. If another order has been taken in
    // meanwhile, its id is left alone, so that its own tile can still shine.
    const recent = container.read(recentlyOpenedOrderIdProvider.controller);
    if (recent.state === order.id) recent.state = undefined;
  };
  const { estimatedDeliveryAt: due, status } = order;
  // Becomes undefined when amounts may not be seen or nothing is left to pay. A plain 0 would be
  // printed by React as the text "0" in the markup below; this way 1500 gives a pill and 0 gives
  // nothing.
  const remaining = (seesAmounts && ServiceOrder.remainingAmount(order)) || undefined;
  return (
    <HighlightEntrance highlight={isNew} onCompleted={endShine}>
      <PressableScale onTap={() => void router.push(path`/orders/${order.id}`)} dataKey={`active-${order.id}`}>
        <Card padding={14}>
          <RvSplitWrap>
            <PlateWidget plate={vehicle?.plateDisplay ?? '—'} size={14} />
            <span className={classes.due}>
              {due ? `Teslim: ${FormatUtils.relativeDays(due, today)}` : 'Teslim tarihi yok'}
            </span>
          </RvSplitWrap>
          <b className={classes.title}>{vehicle ? Vehicle.title(vehicle) : 'Araç'}</b>
          <RvSplitWrap>
            <StatusChip status={status} compact />
            {remaining && (
              <RvPill icon={payments} color={SignalColor.red} label={`Kalan ${FormatUtils.tl(remaining)}`} />
            )}
          </RvSplitWrap>
        </Card>
      </PressableScale>
    </HighlightEntrance>
  );
}
