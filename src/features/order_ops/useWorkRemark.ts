import { useWatch } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { orderWorkItemsProvider } from './orderOpsProviders';
import { workBeside } from './workTotal';

/**
 * Says what the work on an order comes to, where its labour amount may lack some: a member without the right to write
 * that may have added it, or nobody has entered its price, and whoever takes the money has to know.
 */
export function useWorkRemark({ id, laborAmount }: ServiceOrder): string | undefined {
  const { value: items = [] } = useWatch(orderWorkItemsProvider(id));
  const work = workBeside(items, laborAmount);
  if (!work) return undefined;
  const { total, unpriced } = work;
  return joined(
    [`Kalem toplamı: ${FormatUtils.tl(total)}`, unpriced > 0 && `${unpriced}\u00a0fiyatsız kalem`],
    ' +\u00a0',
  );
}
