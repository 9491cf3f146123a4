import payments from 'icon:payments';
import warning from 'icon:warning';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import classes from './DeliveryForm.module.css';

const RED = SignalColor.red;

/** What is owed once the vehicle has left: a canceled order is then an order again. Nothing for one that is paid. */
export function RemainingPaymentCard({ order }: { order: ServiceOrder }) {
  const router = useRouter();
  const remaining = ServiceOrder.remainingAmount({ ...order, status: 'delivered' });
  if (!remaining) return null;
  return (
    <Card color={tintedCard(RED, 0.08)}>
      <div className={classes.remaining}>
        <Icon path={warning} color={RED} />
        <div>
          <Text weight={700} color={accentText(RED)}>{`Kalan ödeme: ${FormatUtils.tl(remaining)}`}</Text>
          <Text>Teslimden önce ödemeyi tahsil etmeyi unutmayın.</Text>
          <Button variant="text" icon={payments} onPressed={() => void router.push(path`/orders/${order.id}/payment`)}>
            Ödeme Al
          </Button>
        </div>
      </div>
    </Card>
  );
}
