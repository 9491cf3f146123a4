/*
 * Loads an order by its id and brings up its page together with the records around it. The order
 * has to come first, because the vehicle and the customer are found through ids on it; only then
 * can Together be given its sources. An order that does not exist ends in an empty state instead.
 */
import errorCircle from 'icon:error';
import { useFresh } from '~/core/data/useFresh';
import { customerProvider } from '~/features/providers/customers';
import { orderProvider, wholeOrderProvider } from '~/features/providers/orders';
import { vehicleProvider } from '~/features/providers/vehicles';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LoadingPage } from '~/shared/widgets/LoadingPage';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { Together } from '~/shared/widgets/Together';
import { orderStagesProvider } from '../orderStagesProvider';
import { OrderDetail } from './OrderDetail';

interface ServiceOrderDetailScreenProps {
  id: string;
  /** For an order that has just been opened: its customer can be sent the tracking link at once. */
  offersTracking: boolean;
}

export function ServiceOrderDetailScreen({ id, offersTracking }: ServiceOrderDetailScreenProps) {
  const source = orderProvider(id);
  // Gets the same source as RecordPage, so what is kept fresh is the very record on display.
  useFresh(source);
  // Together is given the sources but hands no values on: OrderDetail receives just the order and
  // the tracking flag.
  return (
    <RecordPage source={source} title="İş Emri" missing={<EmptyState icon={errorCircle} title="İş emri bulunamadı" />}>
      {(order) => (
        <Together
          waits
          sources={[
            wholeOrderProvider(id),
            orderStagesProvider(id),
            vehicleProvider(order.vehicleId),
            customerProvider(order.customerId),
          ]}
          placeholder={<LoadingPage />}
        >
          <OrderDetail order={order} offersTracking={offersTracking} />
        </Together>
      )}
    </RecordPage>
  );
}
