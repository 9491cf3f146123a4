/*
 * Shows the head of an order's page: the plate, the vehicle's title, the status and the dates. The
 * plate loads through its own source, so loading and failure are shown in its place, while title,
 * status and times don't wait for it. Its hero tag is built from the order's id just as on the
 * card in the list, and the two have to stay alike to be matched.
 */
import { useToday } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { Vehicle } from '~/domain/entities/Vehicle';
import { vehicleProvider } from '~/features/providers/vehicles';
import { Loaded } from '~/shared/widgets/Loaded';
import { PlateHero } from '~/shared/widgets/PlateHero';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { Card } from '~/ui/Card';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { useLongPress } from '~/ui/useLongPress';
import classes from './OrderHeader.module.css';

/** Which vehicle it is, how far the work is, and when it came and has to leave. */
export function OrderHeader({ order, vehicle }: { order: ServiceOrder; vehicle?: Vehicle }) {
  const today = useToday();
  const { id, status, intakeAt, estimatedDeliveryAt } = order;
  // Taken out of FormatUtils and called without it, so these functions mustn't rely on "this".
  const { date, dateTime, relativeDays } = FormatUtils;
  // The vehicle inside Loaded is the one it has read itself and hides the prop of the same name.
  // The title below uses the prop and is simply left out while that is undefined.
  return (
    <Card padding={14}>
      <Loaded compact source={vehicleProvider(order.vehicleId)} placeholder={null} failedTitle="Araç yüklenemedi">
        {(vehicle) => vehicle && <Plate orderId={id} vehicle={vehicle} />}
      </Loaded>
      <RvSplitWrap spacing={10} runSpacing={8}>
        {vehicle && <h2 className={classes.title}>{Vehicle.title(vehicle)}</h2>}
        <StatusChip status={status} />
      </RvSplitWrap>
      <div className={classes.times}>
        <p>Giriş: {dateTime(intakeAt)}</p>
        {estimatedDeliveryAt && (
          <p>
            Tahmini teslim: {date(estimatedDeliveryAt)} ({relativeDays(estimatedDeliveryAt, today)})
          </p>
        )}
      </div>
    </Card>
  );
}

/** Leads to the vehicle; a long press copies it. */
function Plate({ orderId, vehicle: { id, plateDisplay } }: { orderId: string; vehicle: Vehicle }) {
  const context = useAppContext();
  // The copy starts once the press has been lifted. Browsers tie writing to the clipboard to a
  // user gesture, and a touch counts as one only when it ends.
  const longPress = useLongPress((lifted) => void lifted.then(() => copyWithNotice(context, plateDisplay, 'Plaka')));
  return (
    <button
      type="button"
      className={classes.plate}
      onClick={() => void context.router.push(path`/vehicles/${id}`)}
      {...longPress}
    >
      <PlateHero tag={PlateHero.order(orderId)}>
        <PlateWidget plate={plateDisplay} size={17} />
      </PlateHero>
    </button>
  );
}
