import type { Container } from '~/core/container';
import { createOrReplace } from '~/core/data/createOrReplace';
import { isRefusal } from '~/core/data/outcome';
import { MessageError } from '~/core/utils/errors';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import type { NewApproval } from '~/domain/repositories/OrderOpsRepository';
import { orderApprovalsProvider } from './orderOpsProviders';

/** Makes approval requests of an order. Each cancels the one that waits, which the member has to have seen. */
export function approvalMaker(container: Container, orderId: string) {
  const ops = container.read(orderOpsRepositoryProvider);
  const create = createOrReplace({
    create: (approval: NewApproval) =>
      ops.createApproval(orderId, approval, container.read(orderApprovalsProvider(orderId)).value),
    takeBack: ({ id }) => ops.cancelApproval(orderId, id),
  });
  /** Sent, and perhaps made. */
  let unanswered: NewApproval | undefined;
  const isOwn = ({ description, amount }: ApprovalRequest) =>
    unanswered?.description === description && unanswered.amount === amount;

  const checkSeen = async () => {
    const { value: seen = [] } = container.read(orderApprovalsProvider(orderId));
    const waiting = (await ops.getApprovals(orderId)).find(ApprovalRequest.isPending);
    if (!waiting || isOwn(waiting) || seen.some(({ id }) => id === waiting.id)) return;
    throw new MessageError('Bu iş emrinde az önce başka bir onay talebi açıldı. Ona bakıp tekrar deneyin.');
  };

  return async (approval: NewApproval): Promise<ApprovalRequest> => {
    await checkSeen();
    try {
      const made = await create(approval);
      unanswered = undefined;
      return made;
    } catch (error) {
      unanswered = isRefusal(error) ? undefined : (unanswered ?? approval);
      throw error;
    }
  };
}

/** Fails once the customer can't answer the request any more. A phone that can't ask takes its link for good. */
export async function checkStillWaits(container: Container, orderId: string, approvalId: string): Promise<void> {
  const approvals = await container
    .read(orderOpsRepositoryProvider)
    .getApprovals(orderId)
    .catch(() => []);
  const approval = approvals.find(({ id }) => id === approvalId);
  if (approval && !ApprovalRequest.isPending(approval)) throw new MessageError('Bu onay talebi artık beklemiyor.');
}
