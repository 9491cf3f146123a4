/*
 * Lists the workshop's orders, filtered by open, closed or all. A paged list controller holds both
 * the filter and the rows: the segments set its filter, `PagedRows` draws its rows, and a pull
 * reloads it. A tap opens an order, and the list is renewed after the return.
 */
import { useController } from '~/core/container';
import { usePagedList } from '~/core/data/usePagedList';
import { useAppContext } from '~/core/router';
import { path } from '~/core/utils/path';
import { supplierRepositoryProvider } from '~/data/providers/supplierRepositoryProvider';
import type { SupplierOrder } from '~/domain/entities/SupplierOrder';
import type { SupplierOrderFilter } from '~/domain/repositories/SupplierRepository';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Parts } from '~/ui/Parts';
import { Scaffold } from '~/ui/Scaffold';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { SupplierOrderList } from '../SupplierOrderList';
import { PagedRows } from './PagedRows';
import { SupplierOrderRow } from './SupplierOrderRow';

/**
 * The order here is the order of the segments on the screen.
 */
const FILTERS: { value: SupplierOrderFilter; label: string }[] = [
  { value: 'open', label: 'Açık' },
  { value: 'closed', label: 'Kapanan' },
  { value: 'all', label: 'Tümü' },
];

/** What the workshop has asked suppliers for. */
export function SupplierOrdersScreen() {
  const context = useAppContext();
  const orders = usePagedList(() => new SupplierOrderList(context.container.read(supplierRepositoryProvider)));
  // Called for the re-renders; its result is not needed, as `orders.filter` is read straight from
  // the controller below.
  useController(orders);

  // The wait on `push` lasts for the visit to the order, so the renewal comes after it. By then
  // this screen may be gone too, and a list that nobody sees is not renewed.
  const open = async ({ id }: SupplierOrder) => {
    await context.router.push(path`/supplier-orders/${id}`);
    // The supplier may have gone on with it.
    if (context.mounted) await orders.renew();
  };
  return (
    <Scaffold title="Parça taleplerim" contentWidth={720}>
      <PlateRefreshIndicator onRefresh={orders.reload}>
        <Parts>
          <SegmentedButton
            label="Durum"
            segments={FILTERS}
            value={orders.filter}
            onChanged={orders.choose}
            dataKey="supplier-orders-filter"
          />
          <PagedRows list={orders} empty="Henüz parça talebiniz yok." keyPrefix="supplier-orders">
            {(order) => <SupplierOrderRow key={order.id} order={order} onTap={() => void open(order)} />}
          </PagedRows>
        </Parts>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}
