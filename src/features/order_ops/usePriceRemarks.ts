import { useWatch } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { linesBeside } from './linesBeside';
import { orderApprovalsProvider, orderPartsProvider, orderWorkItemsProvider } from './orderOpsProviders';
import { partsBeside } from './partsBeside';
import { workBeside } from './workTotal';

const remark = (what: string, lines: ReturnType<typeof linesBeside>) =>
  lines &&
  joined(
    [
      `${what} toplamı: ${FormatUtils.tl(lines.total)}`,
      lines.unpriced > 0 && `${lines.unpriced}\u00a0fiyatsız ${what.toLowerCase()}`,
    ],
    ' +\u00a0',
  );

/**
 * Says beside the labour and the parts amount of an order what they may lack: somebody has typed another one, a member
 * without the right to write it has added work, a price is missing. Whoever takes the money has to know.
 */
export function usePriceRemarks({ id, laborAmount, partsAmount }: ServiceOrder) {
  const { value: items = [] } = useWatch(orderWorkItemsProvider(id));
  const { value: parts = [] } = useWatch(orderPartsProvider(id));
  const { value: approvals = [] } = useWatch(orderApprovalsProvider(id));
  // Nothing tells which work they were about.
  const approved = ApprovalRequest.approvedTotal(approvals);
  return {
    labor: remark('Kalem', workBeside(items, laborAmount)),
    approved:
      laborAmount !== undefined && approved > 0
        ? `Onaylanan ek iş ${FormatUtils.tl(approved)}: tutara dahil mi?`
        : undefined,
    parts: remark('Parça', partsBeside(parts, partsAmount)),
  };
}
