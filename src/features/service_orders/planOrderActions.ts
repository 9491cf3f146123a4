import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import type { OrderAction } from './OrderAction';

export interface OrderActionPlan {
  /** At most three, the likeliest first. */
  readonly primary: readonly OrderAction[];
  /** All others, always in the same order. */
  readonly secondary: readonly OrderAction[];
}

const MOST_SUGGESTED = 3;

const suggestions: Readonly<Record<ServiceOrderStatus, readonly OrderAction[]>> = {
  received: ['status', 'intake', 'photo'],
  inspection: ['status', 'workItems', 'notify'],
  waitingCustomerApproval: ['approvals', 'notify', 'status'],
  waitingParts: ['parts', 'status', 'notify'],
  inProgress: ['status', 'photo', 'workItems'],
  ready: ['delivery', 'notify', 'payment'],
  delivered: ['reviewInvite', 'payment', 'showcasePair'],
  canceled: ['status'],
};

const others: readonly OrderAction[] = [
  'status',
  'notify',
  'delivery',
  'reviewInvite',
  'payment',
  'workItems',
  'photo',
  'showcasePair',
  'jobForms',
  'approvals',
  'tracking',
  'intake',
  'tasks',
  'parts',
];

/** Splits what a member may do with an order into what he probably wants next and the rest. */
export function planOrderActions(
  status: ServiceOrderStatus,
  allowed: ReadonlySet<OrderAction>,
  paymentDue: boolean,
): OrderActionPlan {
  const suggested = suggestions[status]
    .filter((action) => allowed.has(action) && (action !== 'payment' || paymentDue))
    .slice(0, MOST_SUGGESTED);
  const primary: OrderAction[] = suggested.length === 0 && allowed.has('status') ? ['status'] : suggested;
  return { primary, secondary: others.filter((action) => allowed.has(action) && !primary.includes(action)) };
}
