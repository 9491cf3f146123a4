import { sumOf } from '../../src/core/utils/sumOf.ts';
import { addToOrder, api, body, type Call, data, member, ofOrder, orderOf, own, ownRecord, refuse } from '../api.ts';
import { amount, id, listOf, oneOf, optional, price, text, wholeBetween, words } from '../fields.ts';
import { inDays, now } from '../figures.ts';
import { settle } from '../orderAmounts.ts';
import type { ApprovalRow, PartRow, TaskRow } from '../seeds/orderOps.ts';
import type { OrderRow } from '../seeds/orders.ts';
import { find } from '../world.ts';

interface Statuses {
  readonly open: readonly string[];
  readonly closed: readonly string[];
}

const TASK: Statuses = { open: ['pending', 'started', 'paused', 'blocked'], closed: ['completed', 'canceled'] };
const PART: Statuses = {
  open: ['requested', 'ordered', 'at_supplier', 'shipping', 'arrived'],
  closed: ['installed', 'returned', 'canceled'],
};
const PRIORITIES = ['low', 'normal', 'high', 'urgent'];

/** Whether its customer pays for it. */
export const isSold = ({ status }: PartRow): boolean => status !== 'canceled' && status !== 'returned';

export const among = ({ open, closed }: Statuses) => oneOf([...open, ...closed]);

/** Moves a record on, once for each step. What is closed stays so. */
export function changeStatus(row: { status: string }, status: string, { closed }: Statuses): void {
  if (closed.includes(row.status)) refuse(422, 'Kapanmış bir kaydın durumu değiştirilemez.');
  if (row.status === status) refuse(422, 'Kayıt zaten bu durumda.');
  row.status = status;
}

/** Has the order's price follow a change of its parts, as long as nobody has typed another one. */
function withParts<T>(c: Call, order: OrderRow, change: () => T): T {
  const total = () => {
    const sold = c.var.world.orderParts.filter((part) => part.service_order_id === order.id && isSold(part));
    return sumOf(sold.map(({ sale_price, quantity }) => (sale_price ?? 0) * quantity));
  };
  const follows = order.parts_amount === total();
  const changed = change();
  if (follows) settle(Object.assign(order, { parts_amount: total() }));
  return changed;
}

const showTask = (c: Call) => (task: TaskRow) => ({
  ...task,
  assignee_name: find(c.var.world.users, task.assigned_user_id)?.full_name ?? null,
});

const showApproval = (approval: ApprovalRow) => ({ ...approval, link_shareable: approval.status === 'pending' });

function decide(
  approval: ApprovalRow,
  status: string,
  { note = null, at = now() }: { note?: unknown; at?: string } = {},
) {
  approval.status = status;
  approval.decided_at = at;
  approval.events.push({ event: status, note, happened_at: at });
  return approval;
}

/** As they stand now: a request that nobody answered in time has expired. */
function current(approvals: ApprovalRow[]): ApprovalRow[] {
  for (const approval of approvals) {
    if (approval.status === 'pending' && approval.expires_at < now()) {
      decide(approval, 'expired', { at: approval.expires_at });
    }
  }
  return approvals;
}

/** Only a request that still waits can be shared, answered or taken back. */
function waitingApproval(c: Call): ApprovalRow {
  const approvals = current(c.var.world.approvals);
  const approval = ownRecord(c, approvals, c.req.param('id'), 'Onay talebi bulunamadı.');
  return approval.status === 'pending' ? approval : refuse(422, 'Bu onay talebi artık beklemiyor.');
}

export const orderOps = api()
  .get('/service-orders/:id/tasks', member(), (c) => data(c, ofOrder(c, c.var.world.orderTasks).map(showTask(c))))
  .post('/service-orders/:id/tasks', member(), async (c) => {
    const task = await body(c, {
      title: text,
      priority: optional(oneOf(PRIORITIES)),
      assigned_user_id: optional(id),
    });
    const staff = own(c, c.var.world.memberships).filter(({ is_active }) => is_active);
    if (task.assigned_user_id && !staff.some(({ user_id }) => user_id === task.assigned_user_id)) {
      refuse(422, 'Atanan kişi işletmenizde çalışmıyor.');
    }
    const fields = { ...task, priority: task.priority ?? 'normal', status: 'pending', completed_at: null };
    return data(c, showTask(c)(addToOrder(c, c.var.world.orderTasks, fields)), 201);
  })
  .put('/tasks/:id', member(), async (c) => {
    const task = ownRecord(c, c.var.world.orderTasks, c.req.param('id'), 'Görev bulunamadı.');
    changeStatus(task, (await body(c, { status: among(TASK) })).status, TASK);
    if (task.status === 'completed') task.completed_at ??= now();
    return data(c, showTask(c)(task));
  })

  .get('/service-orders/:id/parts', member(), (c) => data(c, ofOrder(c, c.var.world.orderParts)))
  .post('/service-orders/:id/parts', member(), async (c) => {
    const { quantity, ...part } = await body(c, {
      name: text,
      part_code: optional(text),
      supplier: optional(text),
      purchase_price: optional(amount),
      sale_price: optional(amount),
      quantity: optional(wholeBetween(1, 999)),
    });
    const fields = { ...part, quantity: quantity ?? 1, status: 'requested' };
    const added = withParts(c, orderOf(c), () => addToOrder(c, c.var.world.orderParts, fields));
    return data(c, added, 201);
  })
  .put('/parts/:id/status', member(), async (c) => {
    const part = ownRecord(c, c.var.world.orderParts, c.req.param('id'), 'Parça bulunamadı.');
    const { status } = await body(c, { status: among(PART) });
    const order = ownRecord(c, c.var.world.serviceOrders, part.service_order_id);
    withParts(c, order, () => changeStatus(part, status, PART));
    return data(c, part);
  })

  .get('/service-orders/:id/approvals', member(), (c) =>
    data(c, current(ofOrder(c, c.var.world.approvals)).map(showApproval).reverse()),
  )
  .post('/service-orders/:id/approvals', member(), async (c) => {
    const { title, items, ...request } = await body(c, {
      title: optional(text),
      description: words,
      amount: price,
      items: optional(listOf({ name: text, amount: price })),
    });
    const { approvals } = c.var.world;
    // The customer answers one question at a time.
    for (const former of current(ofOrder(c, approvals))) if (former.status === 'pending') decide(former, 'canceled');
    const approval = addToOrder(c, approvals, {
      ...request,
      public_token: crypto.randomUUID(),
      title: title ?? request.description,
      items: items ?? [],
      status: 'pending',
      expires_at: inDays(3),
      decided_at: null,
      events: [{ event: 'created', note: null, happened_at: now() }],
    });
    return data(c, showApproval(approval), 201);
  })
  .post('/approvals/:id/share-link', member(), (c) => {
    const approval = waitingApproval(c);
    approval.events.push({ event: 'link_shared', note: null, happened_at: now() });
    return data(c, showApproval(approval));
  })
  .post('/approvals/:id/phone-approve', member(), async (c) => {
    const { note } = await body(c, { note: optional(words) });
    return data(c, showApproval(decide(waitingApproval(c), 'phone_approved', { note })));
  })
  .post('/approvals/:id/cancel', member(), (c) => data(c, showApproval(decide(waitingApproval(c), 'canceled'))));
