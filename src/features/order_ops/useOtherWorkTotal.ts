import { useWatch } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { orderWorkItemsProvider } from './orderOpsProviders';
import { otherWorkTotal } from './workTotal';

/**
 * Says what the work on an order comes to, where its labour amount says something else: a member without the right to
 * write that may have added some, and whoever takes the money has to know.
 */
export function useOtherWorkTotal({ id, laborAmount }: ServiceOrder): string | undefined {
  const { value: items = [] } = useWatch(orderWorkItemsProvider(id));
  const total = otherWorkTotal(items, laborAmount);
  return total === undefined ? undefined : `Kalem toplamı: ${FormatUtils.tl(total)}`;
}
