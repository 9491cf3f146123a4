import { api, body, type Call, can, data, member, once, orderOf, own, ownRecord, pick, refuse } from '../api.ts';
import { now } from '../figures.ts';
import { ORDER_STATUSES, type OrderRow } from '../seeds/orders.ts';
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
const NO_AMOUNTS = {
  labor_amount: undefined,
  parts_amount: undefined,
  discount_amount: undefined,
  paid_amount: undefined,
};
const PAYMENT = ['paid_amount', 'payment_status', 'payment_method', 'payment_note'];
const DELIVERY = ['delivered_to_name', 'delivered_to_phone', 'actual_delivery_at', 'delivery_note'];

const NEW = {
  customer_id: null,
  estimated_delivery_at: null,
  labor_amount: 0,
  parts_amount: 0,
  discount_amount: 0,
  paid_amount: 0,
  payment_status: 'unpaid',
  payment_method: null,
  shared_history_excluded: false,
  shared_history_pool: 'joins',
  photo_consent: false,
  board_hidden: false,
};

/** The order as it travels. Without the right to see amounts, it has none. */
const show =
  (c: Call) =>
  ({ stages: _, ...order }: OrderRow): object =>
    can(c, 'amounts.view') ? order : { ...order, ...NO_AMOUNTS };

/** What the member may write: a phone that is shown no amounts sends zeros in their place. */
async function sentOrder(c: Call): Promise<Record<string, unknown>> {
  const sent = await body(c);
  refuseNegative(sent);
  if (sent.customer_id) ownRecord(c, c.var.world.customers, sent.customer_id, 'Müşteri bulunamadı.');
  return pick(sent, [
    ...FIELDS,
    ...(can(c, 'prices.edit') ? PRICES : []),
    ...(can(c, 'payments.edit') ? ['paid_amount', 'payment_method', 'payment_note'] : []),
  ]);
}

function refuseNegative(sent: Record<string, unknown>): void {
  if ([...PRICES, 'paid_amount'].some((field) => Number(sent[field]) < 0)) refuse(422, 'Tutar sıfırdan küçük olamaz.');
}

/** Moves the order on; one that is closed only when it is meant to be reopened. */
function enter(c: Call, order: OrderRow, status: string, reopen: boolean): void {
  const isClosed = order.status === 'delivered' || order.status === 'canceled';
  if (isClosed && !reopen) refuse(409, 'Bu iş emri kapanmış. Önce yeniden açın.');
  if (isClosed && !can(c, 'orders.reopen')) refuse(403, 'Kapanmış işi yeniden açma yetkiniz yok.');
  if (status === 'delivered' && !can(c, 'orders.deliver')) refuse(403, 'Aracı teslim etme yetkiniz yok.');
  order.status = status;
  order.stages.push({ status, at: now() });
}

/** A customer without a phone number gets that of whoever fetched the vehicle. */
function keepPhone({ world }: Call['var'], { customer_id }: OrderRow, phone: unknown): void {
  const customer = find(world.customers, customer_id);
  if (customer && !customer.phone) customer.phone = phone ?? '';
}

const change = (c: Call, changes: Record<string, unknown>) => data(c, show(c)(Object.assign(orderOf(c), changes)));

export const serviceOrders = api()
  .get('/service-orders', member(), (c) => {
    const newestFirst = own(c, c.var.world.serviceOrders).sort((a, b) => b.intake_at.localeCompare(a.intake_at));
    return data(c, newestFirst.map(show(c)));
  })
  .get('/service-orders/:id', member(), (c) => data(c, show(c)(orderOf(c))))
  .post('/service-orders', member('orders.create'), once, async (c) => {
    const { vehicle_id, status = 'received' } = await body(c, { vehicle_id: 'Araç gerekli.' });
    const vehicle = ownRecord(c, c.var.world.vehicles, vehicle_id, 'Araç bulunamadı.');
    const at = now();
    const order: OrderRow = {
      ...NEW,
      intake_at: at,
      ...(await sentOrder(c)),
      id: nextId(),
      business_id: c.var.member.business.id,
      vehicle_id: vehicle.id,
      status: String(status),
      stages: [{ status: String(status), at }],
    };
    c.var.world.serviceOrders.push(order);
    return data(c, show(c)(order), 201);
  })
  .put('/service-orders/:id', member(), async (c) => change(c, await sentOrder(c)))
  .put('/service-orders/:id/status', member('orders.status'), async (c) => {
    const sent = await body(c, { status: 'Durum gerekli.' });
    if (!ORDER_STATUSES.includes(String(sent.status))) refuse(422, 'Geçersiz durum.');
    enter(c, orderOf(c), String(sent.status), sent.reopen === true);
    return change(c, pick(sent, ['estimated_delivery_at']));
  })
  .put('/service-orders/:id/delivery', member('orders.deliver'), async (c) => {
    const order = orderOf(c);
    const sent = await body(c, { delivered_to_name: 'Teslim alan kişi gerekli.' });
    if (order.status === 'delivered') refuse(409, 'Araç zaten teslim edilmiş.');
    enter(c, order, 'delivered', true);
    keepPhone(c.var, order, sent.delivered_to_phone);
    return change(c, pick(sent, DELIVERY));
  })
  .put('/service-orders/:id/payment', member('payments.edit'), async (c) => {
    const sent = await body(c);
    refuseNegative(sent);
    return change(c, pick(sent, [...PRICES, ...PAYMENT]));
  })
  .put('/service-orders/:id/shared-history', member('shared_history.use'), async (c) => {
    const isExcluded = (await body(c)).shared_history_excluded === true;
    return change(c, {
      shared_history_excluded: isExcluded,
      shared_history_pool: isExcluded ? 'hidden' : 'joins',
    });
  })
  .put('/service-orders/:id/photo-consent', member('shared_history.use'), async (c) =>
    change(c, { photo_consent: (await body(c)).photo_consent === true }),
  );
