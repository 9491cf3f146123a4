/*
 * Gives an action its label. For approvals it also watches those of the order and adds the status
 * of the latest one, so a refusal can be seen without opening the list.
 */
import { useWatch } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { joined } from '~/core/utils/joined';
import { newestFirst } from '~/core/utils/newestFirst';
import { approvalStatusLabelTr } from '~/domain/enums/stateLabels';
import { orderApprovalsProvider } from '~/features/order_ops/orderOpsProviders';
import { OrderAction } from '../OrderAction';

interface OrderActionLabelProps {
  action: OrderAction;
  orderId: string;
}

export const OrderActionLabel = ({ action, orderId }: OrderActionLabelProps) =>
  action === 'approvals' ? <ApprovalsLabel orderId={orderId} /> : OrderAction[action].label;

/** "Onaylar · Reddedildi": nobody goes on with work that its customer has refused. */
function ApprovalsLabel({ orderId }: Pick<OrderActionLabelProps, 'orderId'>) {
  const { value: approvals = [] } = useWatch(orderApprovalsProvider(orderId));
  // Canceled approvals are left out first; if none remains, last is undefined and no status is
  // added. One decided yesterday ranks behind one that is undecided and expires tomorrow.
  const [last] = newestFirst(
    approvals.filter(({ status }) => status !== 'canceled'),
    // One that still waits ends after all others.
    ({ decidedAt, expiresAt }) => decidedAt ?? expiresAt ?? AppClock.now(),
  );
  return joined([OrderAction.approvals.label, last && approvalStatusLabelTr(last.status)]);
}
