import { useAhead } from '~/core/data/useAhead';
import { photosProvider } from '~/features/providers/photos';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { orderJobFormsProvider } from '../orderJobFormsProvider';
import { OrderJobFormList } from './OrderJobFormList';

/** What trades have written down about an order, and what they still can. */
export function OrderJobFormsScreen({ orderId }: { orderId: string }) {
  // A form chooses among them. Coming late, they would push down what is being tapped.
  useAhead([photosProvider({ orderId })]);
  return (
    <LoadedPage title="Meslek formları" source={orderJobFormsProvider(orderId)} placeholder={<SkeletonList />}>
      {(forms) => <OrderJobFormList orderId={orderId} {...forms} />}
    </LoadedPage>
  );
}
