/*
 * Filters the orders it is given and shows them in a virtual list, joined with their vehicles and
 * a phone number to call. Orders come from the parent; vehicles and phones are watched here and
 * may arrive later, so rows appear without them and are completed afterwards. Rights are worked
 * out once here and handed to the rows. If nothing is listed, a skeleton or an empty state takes
 * the place of the list.
 */
import receipt from 'icon:receipt_long';
import { useDeferredValue, useMemo } from 'react';
import { useWatch } from '~/core/container';
import { reloadData } from '~/core/data/dataVersion';
import { useToday } from '~/core/data/useNow';
import { type AppContext, useRouter } from '~/core/router';
import { AppInsets } from '~/core/theme/AppInsets';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { BosPlaka } from '~/shared/widgets/BosPlaka';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { SkeletonList } from '~/ui/SkeletonList';
import { VirtualList } from '~/ui/VirtualList';
import { customerPhonesProvider } from '../customerPhonesProvider';
import { dialablePhone } from '../dialablePhone';
import { OrderFilter } from '../OrderFilter';
import { swipeHint } from '../swipeHint';
import { OrderRow } from './OrderRow';
import { SwipeHint } from './SwipeHint';

/** Stands in the place of the first order. */
const HINT = 'hint';

interface OrderListProps {
  /** The page's. */
  context: AppContext;
  /**
   * Before filtering. An empty result therefore needs isWhole to tell "none match" from "not all
   * are here yet".
   */
  orders: readonly ServiceOrder[];
  /** Whether there are no others. */
  isWhole: boolean;
  filter: OrderFilter;
  hint: { readonly shows: boolean; readonly dismiss: () => void };
}

export function OrderList({ context, orders, isWhole, filter, hint }: OrderListProps) {
  const today = useToday();
  const access = useWatch(currentUserProvider, (user) => user?.access);
  // Deferred, so that fresh vehicles don't hold up an urgent render such as a change of the
  // filter; for a moment rows may show the previous ones.
  const { value: vehicles, loading, error } = useDeferredValue(useWatch(vehiclesProvider()));
  const phoneOf = useDeferredValue(useWatch(customerPhonesProvider));
  // Today is a dependency because a filter can be about the day: at midnight other orders may be
  // due.
  const listed = useMemo(() => OrderFilter.apply(filter, orders, today), [filter, orders, today]);
  // The hint is a row of the same list and scrolls with it. It is a plain string, so every use of
  // a row has to check for HINT before reading an order's fields.
  const rows = useMemo<readonly (ServiceOrder | typeof HINT)[]>(
    () => (hint.shows ? [HINT, ...listed] : listed),
    [hint.shows, listed],
  );

  const canCall = RolePermissions.canSeeCustomerPhone(access);
  const canAdvance = RolePermissions.canUpdateOrderStatus(access);
  // Takes the first number that can be dialed: the owner's, then that of whoever brought the
  // vehicle, then the customer's. Without the right to see phone numbers the row gets none, even
  // if the order holds one.
  const phoneFor = ({ ownerPhone, broughtByPhone, customerId }: ServiceOrder) =>
    canCall
      ? (dialablePhone(ownerPhone) ?? dialablePhone(broughtByPhone) ?? dialablePhone(phoneOf.get(customerId)))
      : undefined;

  // Has to come before the next check: as long as more orders may follow, an empty result isn't
  // final, and saying that there are none could be wrong a moment later.
  if (listed.length === 0 && !isWhole) return <SkeletonList count={5} itemHeight={88} />;
  if (listed.length === 0) return <NothingListed hasOrders={orders.length > 0} />;
  // Orders stay usable when the vehicles can't be read: a compact error with a retry stands above
  // the rows, whose plates show a dash. Vehicles read earlier are still used, and then no error is
  // shown.
  return (
    <PlateRefreshIndicator onRefresh={() => reloadData(context, ordersProvider())}>
      <div className="rv-snack-room" style={{ padding: AppInsets.page({ fab: true }), paddingTop: 0 }}>
        {!vehicles && !loading && <ErrorRetry compact error={error} />}
        <VirtualList items={rows} keyOf={(row) => (row === HINT ? HINT : row.id)} itemHeight={122} label="İş emirleri">
          {(row) =>
            row === HINT ? (
              <SwipeHint text={swipeHint(canCall, canAdvance)} onDismiss={hint.dismiss} />
            ) : (
              <OrderRow
                context={context}
                order={row}
                vehicle={vehicles?.find(({ id }) => id === row.vehicleId)}
                isVehicleComing={!vehicles && loading}
                phone={phoneFor(row)}
                canAdvance={canAdvance}
              />
            )
          }
        </VirtualList>
      </div>
    </PlateRefreshIndicator>
  );
}

function NothingListed({ hasOrders }: { hasOrders: boolean }) {
  const router = useRouter();
  // Without this right the empty state gets no action to run, only its texts. Those depend on
  // whether the filter hid existing orders or there are none at all.
  const canCreate = useRight(RolePermissions.canCreateOrders);
  const takeIn = () => void router.push('/intake?kamera=1');
  return (
    <EmptyState
      icon={receipt}
      art={<BosPlaka width={132} />}
      title={hasOrders ? 'Bu filtrede iş emri yok' : 'Henüz iş emri yok'}
      subtitle={
        hasOrders
          ? 'Filtreyi kaldırarak tüm iş emirlerini görün.'
          : 'Araç geldiğinde ilk iş emrini açın; durumu, kalemleri ve teslimi buradan izlersiniz.'
      }
      actionLabel={hasOrders ? 'Yeni İş Emri' : 'İlk İş Emrini Aç'}
      onAction={canCreate ? takeIn : undefined}
    />
  );
}
