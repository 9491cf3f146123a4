/*
 * Warns about money that is still owed for an order and about prices that may be incomplete, and
 * leads to the payment page. ServiceOrder works out the debt and usePriceRemarks supplies the
 * remarks; either is enough to bring up the card.
 */
import payments from 'icon:payments';
import warning from 'icon:warning';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { usePriceRemarks } from '~/features/order_ops/usePriceRemarks';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import classes from './DeliveryForm.module.css';

/**
 * What is owed once the vehicle has left: a canceled order is then an order again. Also what its price may lack. Nothing
 * for one that is paid for all of its work and parts.
 */
export function RemainingPaymentCard({ order }: { order: ServiceOrder }) {
  const router = useRouter();
  // The status is replaced in a copy, so the order that was passed in stays as it is.
  const remaining = ServiceOrder.remainingAmount({ ...order, status: 'delivered' });
  // This hook has to run before the early return below, since React needs the same hooks in each
  // render.
  const { labor, approved, parts } = usePriceRemarks(order);
  if (!remaining && !labor && !approved && !parts) return null;
  // Red stands for money owed, amber for remarks alone. With 0 remaining and a remark on parts,
  // the card is amber and shows the parts amount, the remark and the payment button.
  const color = remaining ? SignalColor.red : SignalColor.amber;
  return (
    <Card color={tintedCard(color, 0.08)}>
      <div className={classes.remaining}>
        <Icon path={warning} color={color} />
        <div>
          {remaining ? (
            <>
              <Text weight={700} color={accentText(color)}>{`Kalan ödeme: ${FormatUtils.tl(remaining)}`}</Text>
              <Text>Teslimden önce ödemeyi tahsil etmeyi unutmayın.</Text>
            </>
          ) : null}
          {(labor || approved) && <Text weight={700}>{`İşçilik: ${FormatUtils.tl(order.laborAmount)}`}</Text>}
          {labor && <Text weight={700}>{labor}</Text>}
          {approved && <Text weight={700}>{approved}</Text>}
          {parts && <Text weight={700}>{`Parça: ${FormatUtils.tl(order.partsAmount)}`}</Text>}
          {parts && <Text weight={700}>{parts}</Text>}
          <Button variant="text" icon={payments} onPressed={() => void router.push(path`/orders/${order.id}/payment`)}>
            Ödeme Al
          </Button>
        </div>
      </div>
    </Card>
  );
}
