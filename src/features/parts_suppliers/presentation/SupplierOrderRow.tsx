/*
 * Sums up one order in a list: reference and status on top, then the supplier, then item count,
 * price and date. The whole card is the place to tap, and where a tap leads is left to the caller.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { SupplierOrder } from '~/domain/entities/SupplierOrder';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { partsPrice } from '../supplierTexts';
import { SupplierStatusPill } from './SupplierStatusPill';

export function SupplierOrderRow({ order, onTap }: { order: SupplierOrder; onTap: () => void }) {
  // `supplier` may be missing; its line is then without a name and the rest of the row still
  // stands.
  const { id, reference, status, statusLabel, supplier, itemCount, total, createdAt } = order;
  return (
    <Card padding={14} onTap={onTap} dataKey={`supplier-order-${id}`}>
      <RvSplitWrap>
        <Text weight={800}>{reference}</Text>
        <SupplierStatusPill status={status} label={statusLabel} />
      </RvSplitWrap>
      <Text weight={700}>{supplier?.name}</Text>
      <Note>{joined([`${itemCount} kalem`, partsPrice(total), FormatUtils.dateTime(createdAt)])}</Note>
    </Card>
  );
}
