import { useWatch } from '~/core/container';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { orderPartsProvider, orderWorkItemsProvider } from './orderOpsProviders';
import { partsBeside } from './partsBeside';
import { followsWork, workBeside } from './workTotal';

/**
 * Whether an order's price has all of its work and parts in it, as far as anybody can know: before that, no customer is
 * told a sum. A labour amount that was agreed on by hand stands.
 */
export function usePriceIsWhole({ id, laborAmount, partsAmount }: ServiceOrder): boolean {
  const { value: items } = useWatch(orderWorkItemsProvider(id));
  const { value: parts } = useWatch(orderPartsProvider(id));
  if (!items || !parts || laborAmount === undefined || partsAmount === undefined) return false;
  const lacksWork = workBeside(items, laborAmount) !== undefined && followsWork(items, laborAmount);
  const missing = partsBeside(parts, partsAmount);
  return !lacksWork && !(missing && missing.total >= partsAmount);
}
