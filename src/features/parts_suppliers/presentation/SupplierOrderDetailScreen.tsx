import { useWatch } from '~/core/container';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { supplierOrderProvider } from '../supplierProviders';
import { SupplierOrderView } from './SupplierOrderView';

/** How far an order is at its supplier, and what the workshop can do about it. */
export function SupplierOrderDetailScreen({ id }: { id: number }) {
  const source = supplierOrderProvider(id);
  const title = useWatch(source, ({ value }) => value?.reference ?? 'Parça talebi');
  return (
    <LoadedPage
      title={title}
      source={source}
      placeholder={<SkeletonList count={5} itemHeight={88} />}
      contentWidth={720}
    >
      {(order) => <SupplierOrderView order={order} />}
    </LoadedPage>
  );
}
