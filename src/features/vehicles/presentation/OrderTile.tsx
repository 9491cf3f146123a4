/*
 * Draws an order as one row with its work, intake date and status, and opens the order on a tap.
 * With flush it sits directly in a section and its title is a little lighter; otherwise the caller
 * puts a card around it.
 */
import { useRouter } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { ListTile } from '~/ui/ListTile';
import { Text } from '~/ui/Text';

export function OrderTile({ order, flush }: { order: ServiceOrder; flush?: boolean }) {
  const router = useRouter();
  // For the title, empty strings count as missing: without planned work the complaint is taken,
  // and without either a fixed text.
  const { plannedWork, customerComplaint, intakeAt, status } = order;
  return (
    <ListTile
      flush={flush}
      title={
        <Text weight={flush ? 600 : 700} maxLines={1}>
          {plannedWork || customerComplaint || 'İş emri'}
        </Text>
      }
      subtitle={`Giriş: ${FormatUtils.date(intakeAt)}`}
      trailing={<StatusChip status={status} compact />}
      onTap={() => void router.push(path`/orders/${order.id}`)}
    />
  );
}
