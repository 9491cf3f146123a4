import { api, body, type Call, can, data, member, once, own, ownRecord, pick, refuse } from '../api.ts';
import type { OrderRow } from '../seeds/orders.ts';
import { find, nextId } from '../world.ts';

const FIELDS = [
  'customer_id',
  'brought_by_name',
  'brought_by_phone',
  'owner_name',
  'owner_phone',
  'intake_at',
  'estimated_delivery_at',
  'problem_description',
  'customer_complaint',
  'initial_inspection_notes',
  'planned_work',
  'completed_work',
  'changed_parts',
  'parts_to_change',
  'internal_notes',
  'customer_visible_notes',
];
const PRICES = ['labor_amount', 'parts_amount', 'discount_amount'];
const PAYMENT = ['paid_amount', 'payment_status', 'payment_method', 'payment_note'];
const DELIVERY = ['delivered_to_name', 'delivered_to_phone', 'actual_delivery_at', 'delivery_note'];
const STATUSES = [
  'received',
  'inspection',
  'waiting_customer_approval',
  'waiting_parts',
  'in_progress',
  'ready',
  'delivered',
  'canceled',
];

const named = (c: Call) => ownRecord(c, c.var.world.serviceOrders, c.req.param('id'), 'İş emri bulunamadı.');

/** The order as the member may see it. */
function shown(c: Call, order: OrderRow): Record<string, unknown> {
  if (can(c, 'amounts.view')) return order;
  return {
    ...order,
    labor_amount: undefined,
    parts_amount: undefined,
    discount_amount: undefined,
    paid_amount: undefined,
  };
}

/** What the member may write of an order. Who sees no amounts sends none worth keeping. */
const writable = (c: Call): string[] => [
  ...FIELDS,
  ...(can(c, 'prices.edit') ? PRICES : []),
  ...(can(c, 'payments.edit') ? ['payment_method', 'payment_note'] : []),
];

function refuseNegative(sent: Record<string, unknown>): void {
  if ([...PRICES, 'paid_amount'].some((field) => Number(sent[field]) < 0)) refuse(422, 'Tutar sıfırdan küçük olamaz.');
}

function enter(order: OrderRow, status: string): void {
  order.status = status;
  order.stages.push({ status, at: new Date().toISOString() });
}

function refuseReopening(c: Call, order: OrderRow, reopen: boolean): void {
  if (order.status !== 'delivered' && order.status !== 'canceled') return;
  if (!reopen) refuse(409, 'Bu iş emri kapanmış. Önce yeniden açın.');
  if (!can(c, 'orders.reopen')) refuse(403, 'Kapanmış işi yeniden açma yetkiniz yok.');
}

export const serviceOrders = api()
  .get('/service-orders', member(), (c) => {
    const newestFirst = own(c, c.var.world.serviceOrders).sort((a, b) => b.intake_at.localeCompare(a.intake_at));
    return data(
      c,
      newestFirst.map((order) => shown(c, order)),
    );
  })
  .get('/service-orders/:id', member(), (c) => data(c, shown(c, named(c))))
  .post('/service-orders', member('orders.create'), once, async (c) => {
    const { world, member } = c.var;
    const sent = await body(c, { vehicle_id: 'Araç gerekli.' });
    refuseNegative(sent);
    const vehicle = ownRecord(c, world.vehicles, sent.vehicle_id, 'Araç bulunamadı.');
    if (sent.customer_id) ownRecord(c, world.customers, sent.customer_id, 'Müşteri bulunamadı.');
    const order = {
      labor_amount: 0,
      parts_amount: 0,
      discount_amount: 0,
      paid_amount: 0,
      payment_status: 'unpaid',
      ...pick(sent, writable(c)),
      id: nextId(),
      business_id: member.business.id,
      vehicle_id: vehicle.id,
      shared_history_excluded: false,
      shared_history_pool: 'joins',
      photo_consent: false,
      board_hidden: false,
      stages: [] as OrderRow['stages'],
    } as OrderRow;
    enter(order, STATUSES.includes(String(sent.status)) ? String(sent.status) : 'received');
    world.serviceOrders.push(order);
    return data(c, shown(c, order), 201);
  })
  .put('/service-orders/:id', member(), async (c) => {
    const order = named(c);
    const sent = await body(c);
    refuseNegative(sent);
    if (sent.customer_id) ownRecord(c, c.var.world.customers, sent.customer_id, 'Müşteri bulunamadı.');
    return data(c, shown(c, Object.assign(order, pick(sent, writable(c)))));
  })
  .put('/service-orders/:id/status', member('orders.status'), async (c) => {
    const order = named(c);
    const sent = await body(c, { status: 'Durum gerekli.' });
    const status = String(sent.status);
    if (!STATUSES.includes(status)) refuse(422, 'Geçersiz durum.');
    if (status === 'delivered' && !can(c, 'orders.deliver')) refuse(403, 'Aracı teslim etme yetkiniz yok.');
    refuseReopening(c, order, sent.reopen === true);
    Object.assign(order, pick(sent, ['estimated_delivery_at']));
    enter(order, status);
    return data(c, shown(c, order));
  })
  .put('/service-orders/:id/delivery', member('orders.deliver'), async (c) => {
    const order = named(c);
    const sent = await body(c, { delivered_to_name: 'Teslim alan kişi gerekli.' });
    if (order.status === 'delivered') refuse(409, 'Araç zaten teslim edilmiş.');
    refuseReopening(c, order, true);
    Object.assign(order, pick(sent, DELIVERY));
    enter(order, 'delivered');
    const customer = find(c.var.world.customers, order.customer_id);
    if (customer && !customer.phone) customer.phone = sent.delivered_to_phone ?? '';
    return data(c, shown(c, order));
  })
  .put('/service-orders/:id/payment', member('payments.edit'), async (c) => {
    const order = named(c);
    const sent = await body(c);
    refuseNegative(sent);
    return data(c, shown(c, Object.assign(order, pick(sent, [...PRICES, ...PAYMENT]))));
  })
  .put('/service-orders/:id/shared-history', member('shared_history.use'), async (c) => {
    const isExcluded = (await body(c)).shared_history_excluded === true;
    const changes = { shared_history_excluded: isExcluded, shared_history_pool: isExcluded ? 'hidden' : 'joins' };
    return data(c, shown(c, Object.assign(named(c), changes)));
  })
  .put('/service-orders/:id/photo-consent', member('shared_history.use'), async (c) => {
    const changes = { photo_consent: (await body(c)).photo_consent === true };
    return data(c, shown(c, Object.assign(named(c), changes)));
  });
