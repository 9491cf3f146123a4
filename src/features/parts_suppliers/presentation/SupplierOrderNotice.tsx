import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { SupplierOrder } from '~/domain/entities/SupplierOrder';
import { Card } from '~/ui/Card';

/** What somebody should know of the order before all else: why it came to nothing, or that it can be fetched. */
export function SupplierOrderNotice({ order }: { order: SupplierOrder }) {
  const { status, rejectReason } = order;
  const cancelText = SupplierOrder.cancelText(order);
  return (
    <>
      {status === 'rejected' && rejectReason && (
        <Card padding={14} color={tintedCard(SignalColor.red, 0.08)} dataKey="supplier-order-reject">
          {`Red gerekçesi: ${rejectReason}`}
        </Card>
      )}
      {cancelText && (
        <Card padding={14} color={tintedCard(SignalColor.slate, 0.1)} dataKey="supplier-order-cancel-info">
          {cancelText}
        </Card>
      )}
      {status === 'ready' && (
        <Card padding={14} color={tintedCard(SignalColor.green, 0.08)}>
          Parçanız hazır. Parçacıya gidip teslim alın; aldıktan sonra "Teslim aldım"a dokunun.
        </Card>
      )}
    </>
  );
}
