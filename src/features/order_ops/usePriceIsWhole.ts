import { useWatch } from '~/core/container';
import { sumOf } from '~/core/utils/sumOf';
import { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { linesBeside } from './linesBeside';
import { orderApprovalsProvider, orderPartsProvider, orderWorkItemsProvider } from './orderOpsProviders';
import { partsBeside } from './partsBeside';
import { followsWork, workBeside } from './workTotal';

/** Whether they come to more than the order has for them. Whoever enters that may leave out the kuruş. */
const isMore = (lines: ReturnType<typeof linesBeside>, amount: number): boolean =>
  lines !== undefined && (Math.floor(lines.total) > amount || (lines.unpriced > 0 && lines.total >= amount));

/**
 * Whether an order's price has all of its work and parts in it, as far as anybody can know: before that, no customer is
 * told a sum. None where the member may not see amounts, or before they were read.
 */
export function usePriceIsWhole({ id, laborAmount, partsAmount }: ServiceOrder): boolean | undefined {
  const { value: items } = useWatch(orderWorkItemsProvider(id));
  const { value: parts } = useWatch(orderPartsProvider(id));
  const { value: approvals } = useWatch(orderApprovalsProvider(id));
  if (!items || !parts || !approvals || laborAmount === undefined || partsAmount === undefined) return undefined;
  // The customer has agreed to more than all of it comes to.
  if (Math.floor(ApprovalRequest.approvedTotal(approvals)) > sumOf([laborAmount, partsAmount])) return false;
  const work = workBeside(items, laborAmount);
  const lacksWork = isMore(work, laborAmount) || (work !== undefined && followsWork(items, laborAmount));
  return !lacksWork && !isMore(partsBeside(parts, partsAmount), partsAmount);
}
