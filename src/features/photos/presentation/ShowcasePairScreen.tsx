/*
 * Resolves an order by its id and hands it, with its photos, to the pairing view. The order is
 * waited for first and the photos inside it, while an order that comes back empty ends in an error
 * state instead.
 */
import errorCircle from 'icon:error';
import { useAhead } from '~/core/data/useAhead';
import { orderProvider } from '~/features/providers/orders';
import { photosProvider } from '~/features/providers/photos';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { ShowcasePairs } from './ShowcasePairs';

/** Which photos of an order the workshop's showcase shows side by side. */
export function ShowcasePairScreen({ orderId }: { orderId: string }) {
  // Stands outside the order's callback, so the photos are named from the route's id before there
  // is an order to read an id from.
  useAhead([photosProvider({ orderId })]);
  return (
    <LoadedPage title="Vitrin Çifti" source={orderProvider(orderId)}>
      {(order) =>
        order ? (
          <Loaded source={photosProvider({ orderId: order.id })}>
            {(photos) => <ShowcasePairs order={order} photos={photos} />}
          </Loaded>
        ) : (
          <EmptyState icon={errorCircle} title="İş emri bulunamadı" />
        )
      }
    </LoadedPage>
  );
}
