import { expect, test } from 'vitest';
import { enumValues } from '~/core/utils/enums';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { OrderAction } from './OrderAction';
import { planOrderActions } from './planOrderActions';

const all = enumValues(OrderAction);
const without = (missing: OrderAction) => all.filter((action) => action !== missing);
const REST = 'workItems photo showcasePair jobForms approvals tracking intake tasks parts';

test.each<[string, ServiceOrderStatus, OrderAction[], boolean, string, string]>([
  ['a payment is due', 'ready', all, true, 'delivery notify payment', `status reviewInvite ${REST}`],
  ['nothing is due', 'ready', all, false, 'delivery notify', `status reviewInvite payment ${REST}`],
  ['one is not allowed', 'waitingCustomerApproval', without('approvals'), true, 'notify status', ''],
  ['none of the likely ones', 'waitingParts', ['tasks', 'payment'], false, '', 'payment tasks'],
  ['only the status', 'delivered', ['status', 'tasks'], true, 'status', 'tasks'],
  ['nothing at all', 'canceled', [], true, '', ''],
])('%s', (_, status, allowed, paymentDue, primary, secondary) => {
  const plan = planOrderActions(status, new Set(allowed), paymentDue);
  expect(plan.primary.join(' ')).toBe(primary);
  if (secondary) expect(plan.secondary.join(' ')).toBe(secondary);
  expect(new Set([...plan.primary, ...plan.secondary])).toEqual(new Set(allowed));
});
