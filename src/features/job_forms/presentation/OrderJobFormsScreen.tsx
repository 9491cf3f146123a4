import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { orderJobFormsProvider } from '../orderJobFormsProvider';
import { OrderJobFormList } from './OrderJobFormList';

/** What trades have written down about an order, and what they still can. */
export function OrderJobFormsScreen({ orderId }: { orderId: string }) {
  return (
    <LoadedPage title="Meslek formları" source={orderJobFormsProvider(orderId)} placeholder={<SkeletonList />}>
      {(forms) => <OrderJobFormList orderId={orderId} {...forms} />}
    </LoadedPage>
  );
}
