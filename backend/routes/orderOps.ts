import { addToOrder, api, body, type Call, can, data, member, ofOrder, ownRecord, refuse } from '../api.ts';
import { now } from '../figures.ts';
import type { ApprovalRow, PartRow, TaskRow } from '../seeds/orderOps.ts';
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

/** Moves a record on. What is closed stays so; hearing the same status twice does no harm. */
export function changeStatus(row: { status: string }, status: unknown, { open, closed }: Statuses): void {
  if (![...open, ...closed].includes(String(status))) refuse(422, 'Bu durum tanınmıyor.');
  if (row.status !== status && closed.includes(row.status)) refuse(422, 'Kapanmış bir kaydın durumu değiştirilemez.');
  row.status = String(status);
}

const showTask = (c: Call) => (task: TaskRow) => ({
  ...task,
  assignee_name: find(c.var.world.users, task.assigned_user_id)?.full_name ?? null,
});

/** Without the right to see amounts, a part has no prices. */
const showPart = (c: Call) => (part: PartRow) =>
  can(c, 'amounts.view') ? part : { ...part, purchase_price: null, sale_price: null };

const showApproval = (approval: ApprovalRow) => ({ ...approval, link_shareable: approval.status === 'pending' });

/** Only a request that still waits can be shared, answered or taken back. */
function waitingApproval(c: Call): ApprovalRow {
  const approval = ownRecord(c, c.var.world.approvals, c.req.param('id'), 'Onay talebi bulunamadı.');
  return approval.status === 'pending' ? approval : refuse(422, 'Bu onay talebi artık beklemiyor.');
}

function decide(approval: ApprovalRow, status: string, note: unknown = null): ApprovalRow {
  approval.status = status;
  approval.decided_at = now();
  approval.events.push({ event: status, note, happened_at: now() });
  return approval;
}

export const orderOps = api()
  .get('/service-orders/:id/tasks', member(), (c) => {
    const tasks = ofOrder(c, c.var.world.orderTasks);
    return data(c, tasks.map(showTask(c)));
  })
  .post('/service-orders/:id/tasks', member('orders.status'), async (c) => {
    const { title, priority = 'normal', assigned_user_id = null } = await body(c);
    if (!title) refuse(422, 'Görev başlığı girin.');
    if (assigned_user_id && !find(c.var.world.users, assigned_user_id)) refuse(422, 'Atanan kişi bulunamadı.');
    const fields = { title, priority, assigned_user_id, status: 'pending', completed_at: null };
    return data(c, showTask(c)(addToOrder(c, c.var.world.orderTasks, fields)), 201);
  })
  .put('/tasks/:id', member('orders.status'), async (c) => {
    const task = ownRecord(c, c.var.world.orderTasks, c.req.param('id'), 'Görev bulunamadı.');
    changeStatus(task, (await body(c)).status, TASK);
    if (task.status === 'completed') task.completed_at ??= now();
    return data(c, showTask(c)(task));
  })

  .get('/service-orders/:id/parts', member(), (c) => {
    const parts = ofOrder(c, c.var.world.orderParts);
    return data(c, parts.map(showPart(c)));
  })
  .post('/service-orders/:id/parts', member('work_items.manage'), async (c) => {
    const { name, part_code, supplier, purchase_price, sale_price, quantity } = await body(c);
    if (!name) refuse(422, 'Parça adı girin.');
    const fields = { name, part_code, supplier, purchase_price, sale_price, quantity, status: 'requested' };
    return data(c, showPart(c)(addToOrder(c, c.var.world.orderParts, fields)), 201);
  })
  .put('/parts/:id/status', member('work_items.manage'), async (c) => {
    const part = ownRecord(c, c.var.world.orderParts, c.req.param('id'), 'Parça bulunamadı.');
    changeStatus(part, (await body(c)).status, PART);
    return data(c, showPart(c)(part));
  })

  .get('/service-orders/:id/approvals', member(), (c) => {
    const approvals = ofOrder(c, c.var.world.approvals);
    return data(c, approvals.map(showApproval).reverse());
  })
  .post('/service-orders/:id/approvals', member('prices.edit'), async (c) => {
    const { title, description, amount, items = [] } = await body(c);
    if (!description || !(Number(amount) > 0)) refuse(422, 'Onay talebi için açıklama ve tutar girin.');
    const { approvals } = c.var.world;
    // The customer answers one question at a time.
    for (const former of ofOrder(c, approvals)) if (former.status === 'pending') decide(former, 'canceled');
    const approval = addToOrder(c, approvals, {
      public_token: crypto.randomUUID(),
      title: title ?? description,
      description,
      amount,
      items,
      status: 'pending',
      expires_at: Temporal.Now.instant().add({ hours: 72 }).toString(),
      events: [{ event: 'created', note: null, happened_at: now() }],
    });
    return data(c, showApproval(approval), 201);
  })
  .post('/approvals/:id/share-link', member('prices.edit'), (c) => {
    const approval = waitingApproval(c);
    approval.events.push({ event: 'link_shared', note: null, happened_at: now() });
    return data(c, showApproval(approval));
  })
  .post('/approvals/:id/phone-approve', member('prices.edit'), async (c) => {
    const { note } = await body(c);
    return data(c, showApproval(decide(waitingApproval(c), 'phone_approved', note)));
  })
  .post('/approvals/:id/cancel', member('prices.edit'), (c) =>
    data(c, showApproval(decide(waitingApproval(c), 'canceled'))),
  );
