import { useWatch } from '~/core/container';
import { sumOf } from '~/core/utils/sumOf';
import { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { orderApprovalsProvider, orderPartsProvider, orderWorkItemsProvider } from './orderOpsProviders';
import { partsBeside } from './partsBeside';
import { followsWork, workBeside } from './workTotal';

/**
 * Whether an order's price has all of its work and parts in it, as far as anybody can know: before that, no customer is
 * told a sum. A labour amount that was agreed on by hand stands.
 */
export function usePriceIsWhole({ id, laborAmount, partsAmount }: ServiceOrder): boolean {
  const { value: items } = useWatch(orderWorkItemsProvider(id));
  const { value: parts } = useWatch(orderPartsProvider(id));
  const { value: approvals } = useWatch(orderApprovalsProvider(id));
  if (!items || !parts || !approvals || laborAmount === undefined || partsAmount === undefined) return false;
  // The customer has agreed to more than all of it comes to.
  if (ApprovalRequest.approvedTotal(approvals) > sumOf([laborAmount, partsAmount])) return false;
  const lacksWork = workBeside(items, laborAmount) !== undefined && followsWork(items, laborAmount);
  const missing = partsBeside(parts, partsAmount);
  return !lacksWork && !(missing && missing.total >= partsAmount);
}
