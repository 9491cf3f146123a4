import errorCircle from 'icon:error';
import { useFresh } from '~/core/data/useFresh';
import { orderProvider } from '~/features/providers/orders';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { OrderDetail } from './OrderDetail';

interface ServiceOrderDetailScreenProps {
  id: string;
  /** For an order that has just been opened: its customer can be sent the tracking link at once. */
  offersTracking: boolean;
}

export function ServiceOrderDetailScreen({ id, offersTracking }: ServiceOrderDetailScreenProps) {
  const source = orderProvider(id);
  useFresh(source);
  return (
    <RecordPage source={source} title="İş Emri" missing={<EmptyState icon={errorCircle} title="İş emri bulunamadı" />}>
      {(order) => <OrderDetail order={order} offersTracking={offersTracking} />}
    </RecordPage>
  );
}
