import search from 'icon:search';
import { useDeferredValue, useState } from 'react';
import { useLongList } from '~/core/data/useLongList';
import { useAppContext } from '~/core/router';
import { ordersProvider } from '~/features/providers/orders';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { SkeletonList } from '~/ui/SkeletonList';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { OrderFilter } from '../OrderFilter';
import { OrderFilterChips } from './OrderFilterChips';
import { OrderList } from './OrderList';
import classes from './ServiceOrdersListScreen.module.css';
import { useSwipeHint } from './useSwipeHint';

interface ServiceOrdersListScreenProps {
  /** The name of a status to begin with. */
  durum?: string;
  dueToday: boolean;
}

export function ServiceOrdersListScreen({ durum, dueToday }: ServiceOrdersListScreenProps) {
  const context = useAppContext();
  const [filter, setFilter] = useState(() => OrderFilter.fromRoute(durum, dueToday));
  // The chip answers at once, however long the list is.
  const listed = useDeferredValue(filter);
  const { value: orders, isWhole, loading, error } = useLongList(ordersProvider());
  useListenReloadError(ordersProvider());
  const hint = useSwipeHint();

  const openSearch = () => void context.router.push('/search');
  return (
    <Scaffold
      title="İş Emirleri"
      actions={<IconButton icon={search} tooltip="Ara" onPressed={openSearch} dataKey="orders-search" />}
    >
      <div className={classes.page}>
        <OrderFilterChips value={filter} onChanged={setFilter} />
        <div key={listed} className={classes.results}>
          {orders && hint && (
            <OrderList context={context} orders={orders} isWhole={isWhole} filter={listed} hint={hint} />
          )}
          {!orders && (loading ? <SkeletonList count={5} itemHeight={88} /> : <ErrorRetry error={error} />)}
        </div>
      </div>
    </Scaffold>
  );
}
