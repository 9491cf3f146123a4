import errorCircle from 'icon:error';
import { useWatch } from '~/core/container';
import { useAhead } from '~/core/data/useAhead';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { priceSources } from '~/features/order_ops/orderOpsProviders';
import { latestOrderProvider } from '~/features/providers/orders';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { Scaffold } from '~/ui/Scaffold';
import { orderPaymentLinksProvider } from '../orderPaymentLinksProvider';
import { AMOUNTS_WITHHELD } from '../PaymentRecorder';
import { PaymentForm } from './PaymentForm';

const TITLE = 'Ödeme';
const locked = <LockedPage title={TITLE} subtitle={AMOUNTS_WITHHELD} />;

/** What an order costs, and what its customer has paid. */
export function PaymentScreen({ id }: { id: string }) {
  const seesAmounts = useRight(RolePermissions.seesAmounts);
  const hasLinks = useWatch(currentBusinessProvider, (business) => business?.onlinePayment === true);
  useAhead(seesAmounts && hasLinks ? [orderPaymentLinksProvider(id)] : []);
  if (!seesAmounts) return locked;
  return (
    <RecordPage
      source={latestOrderProvider(id)}
      asksAnew
      besides={priceSources(id)}
      title={TITLE}
      missing={<EmptyState icon={errorCircle} title="İş emri bulunamadı" />}
    >
      {(order) =>
        ServiceOrder.isPriced(order) ? (
          <Scaffold title={TITLE} contentWidth={560}>
            <PaymentForm order={order} />
          </Scaffold>
        ) : (
          locked
        )
      }
    </RecordPage>
  );
}
