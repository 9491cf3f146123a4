/*
 * Draws one order of the list: plate, status, the work or complaint, and its dates. A tap opens
 * the order. The card loads nothing itself: order and vehicle come from its parent, which also
 * says whether a missing vehicle may still arrive.
 */
import { useToday } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { Vehicle } from '~/domain/entities/Vehicle';
import { PlateHero } from '~/shared/widgets/PlateHero';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { PressableScale } from '~/ui/PressableScale';
import { Text } from '~/ui/Text';
import classes from './OrderCard.module.css';

/** A date moves to the next line as a whole. */
const unbroken = (text: string) => text.replaceAll(' ', '\u00a0');

export interface OrderCardProps {
  order: ServiceOrder;
  vehicle?: Vehicle;
  /** Nobody knows yet which vehicle it is: its plate and its name have their places kept free. */
  isVehicleComing: boolean;
}

export function OrderCard({ order, vehicle, isVehicleComing }: OrderCardProps) {
  const today = useToday();
  const router = useRouter();
  const { intakeAt, estimatedDeliveryAt } = order;
  // A known vehicle shows its own plate. While it is still coming, a sample plate keeps the space
  // and is marked as coming; if it won't come, a dash stands there.
  const plate = vehicle?.plateDisplay ?? (isVehicleComing ? '34 ABC 123' : '—');
  // Vehicle and delivery day may be missing and then leave an undefined entry. The spaces inside
  // the dates are unbreakable, so a line can't break between "Giriş:" and its date.
  const facts = [
    vehicle && Vehicle.title(vehicle),
    unbroken(`Giriş: ${FormatUtils.date(intakeAt)}`),
    estimatedDeliveryAt && unbroken(`Teslim: ${FormatUtils.relativeDays(estimatedDeliveryAt, today)}`),
  ];
  // When no vehicle is coming, data-coming is given undefined instead of false: React would write
  // false out as text, and a style that only asks for the attribute would still apply.
  return (
    <PressableScale onTap={() => void router.push(path`/orders/${order.id}`)}>
      <Card padding={14}>
        <RvSplitWrap>
          <PlateHero tag={PlateHero.order(order.id)}>
            <PlateWidget plate={plate} size={13} coming={isVehicleComing} />
          </PlateHero>
          <StatusChip status={order.status} compact />
        </RvSplitWrap>
        <div className={classes.text} data-coming={isVehicleComing || undefined}>
          <Text size={15} weight={700} maxLines={1}>
            {order.plannedWork ?? order.customerComplaint ?? 'İş emri'}
          </Text>
          {/* Uncut: large text takes more lines, and the day of the delivery stands at the end. */}
          <Note>{joined(facts, ' • ')}</Note>
        </div>
      </Card>
    </PressableScale>
  );
}
