import { useWatch } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { customerProvider } from '~/features/providers/customers';
import { Text } from '~/ui/Text';
import { trackingReceiver } from '../trackingMessage';

/** Who gets the order's tracking link: a vehicle may have changed hands. */
export function TrackingReceiver({ order }: { order: ServiceOrder }) {
  const { value: customer } = useWatch(customerProvider(order.customerId));
  const { name, phone } = trackingReceiver(order, customer);
  const receiver = joined([name, FormatUtils.phone(phone)], ' • ');
  return receiver && <Text weight={700}>{`Kime: ${receiver}`}</Text>;
}
