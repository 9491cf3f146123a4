/*
 * Takes a service order from intake through its statuses to delivery and payment. Two helpers do
 * the writing: fillIn puts fields on the card and settles it, and enter moves the status along
 * with its stages, delivery time, payment links and notice to the owner. Both change the row in
 * place, so routes make their own checks before calling them. Stages are dropped by show before an
 * order is sent.
 */
import { api, body, type Call, can, changes, data, member, once, orderOf, own, ownRecord, refuse } from '../api.ts';
import { amount, flag, id, oneOf, optional, phone, text, time, words } from '../fields.ts';
import { isClosed, now } from '../figures.ts';
import { ownerOf, tellOwner } from '../inboxes.ts';
import { paymentStatus, settle } from '../orderAmounts.ts';
import { ORDER_STATUSES, type OrderRow } from '../seeds/orders.ts';
import { isAwaited } from '../seeds/paymentLinks.ts';
import { find, nextId } from '../world.ts';
import { loyaltyOf } from './loyalty.ts';
import { deliveryReadiness } from './orderWork.ts';
import { applyTemplate } from './workTools.ts';

const FIELDS = {
  customer_id: optional(id),
  brought_by_name: optional(text),
  brought_by_phone: optional(text),
  owner_name: optional(text),
  owner_phone: optional(text),
  intake_at: time,
  estimated_delivery_at: optional(time),
  problem_description: optional(words),
  customer_complaint: optional(words),
  initial_inspection_notes: optional(words),
  planned_work: optional(words),
  completed_work: optional(words),
  changed_parts: optional(words),
  parts_to_change: optional(words),
  internal_notes: optional(words),
  customer_visible_notes: optional(words),
  board_hidden: flag,
};
/**
 * fieldsFor adds these, and PAYMENT, only for members with the matching permission; spreading
 * false adds no fields, so the others' bodies aren't read for amounts.
 */
const PRICES = { labor_amount: amount, parts_amount: amount, discount_amount: amount };
const PAYMENT = {
  paid_amount: amount,
  payment_method: optional(oneOf(['cash', 'card', 'bank_transfer', 'mixed', 'other'])),
  payment_note: optional(words),
};
const PAYMENT_STATUSES = ['unpaid', 'partially_paid', 'paid', 'open_account'];

/**
 * Spread into each new card, which copies only the top level. The stages array is therefore made
 * in the route, as one kept here would be shared by all orders.
 */
const NEW = {
  status: 'received',
  customer_id: null,
  estimated_delivery_at: null,
  actual_delivery_at: null,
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

/** The order as it travels. */
const show = ({ stages: _, ...order }: OrderRow): object => order;

/** With the amounts that the member may set. */
const fieldsFor = (c: Call) => ({
  ...FIELDS,
  ...(can(c, 'prices.edit') && PRICES),
  ...(can(c, 'payments.edit') && PAYMENT),
});

/** Fills in the job card. */
function fillIn(c: Call, order: OrderRow, sent: Partial<OrderRow>): OrderRow {
  // Runs before the assignment, so a customer of another workshop leaves the order unchanged. Null
  // passes and takes the customer off the order.
  if (sent.customer_id) ownRecord(c, c.var.world.customers, sent.customer_id, 'Müşteri bulunamadı.');
  // Settling follows the assignment because it has to work on the new amounts.
  return settle(Object.assign(order, sent));
}

/** Moves the order on; one that is closed only when it is meant to be reopened. */
function enter(c: Call, order: OrderRow, status: string, reopen: boolean): void {
  // Entering the same status again does nothing, so no stage is recorded twice and no notice is
  // repeated.
  if (order.status === status) return;
  // A closed order needs both the wish to reopen it and the permission. All refusals stand before
  // the first write, so a refused move leaves the order as it was.
  if (isClosed(order) && !reopen) refuse(409, 'Bu iş emri kapanmış. Önce yeniden açın.');
  if (isClosed(order) && !can(c, 'orders.reopen')) refuse(403, 'Kapanmış işi yeniden açma yetkiniz yok.');
  if (status === 'delivered' && !can(c, 'orders.deliver')) refuse(403, 'Aracı teslim etme yetkiniz yok.');
  const at = now();
  order.status = status;
  order.stages.push({ status, at });
  // Any other status clears the time, so an order reopened after delivery doesn't keep its old
  // one.
  order.actual_delivery_at = status === 'delivered' ? at : null;
  settle(order);
  const { world, member } = c.var;
  // Nobody pays from afar, or on account, for what was given up.
  if (status === 'canceled') {
    order.payment_status = paymentStatus(order);
    // Links that nobody is expected to pay any more keep their status; only the awaited ones are
    // canceled.
    const links = world.paymentLinks.filter((link) => link.service_order_id === order.id && isAwaited(link));
    for (const link of links) link.status = 'canceled';
  }
  const news = { title: 'Aracın hazır', body: member.business.name, url: '/hesabim/garaj' };
  // Goes out each time the order enters 'ready', so again after it went back to work.
  if (status === 'ready') tellOwner(world, ownerOf(world, order), news);
}

/** A customer without a phone number gets that of whoever fetched the vehicle. */
function keepPhone({ world }: Call['var'], { customer_id }: OrderRow, receiver: unknown): void {
  const customer = find(world.customers, customer_id);
  // A number on file is never replaced. If the receiver's can't be read as a phone, the field is
  // set to null.
  if (customer && !customer.phone) customer.phone = phone.read(receiver) ?? null;
}

export const serviceOrders = api()
  .get('/service-orders', member(), (c) => {
    const newestFirst = own(c, c.var.world.serviceOrders).sort((a, b) => b.intake_at.localeCompare(a.intake_at));
    return data(c, newestFirst.map(show));
  })
  .get('/service-orders/:id', member(), (c) => {
    const order = orderOf(c);
    return data(c, { ...show(order), loyalty: loyaltyOf(c, order) });
  })
  .post('/service-orders', member('orders.create'), once, async (c) => {
    // The body is read in two parts. These fields steer the creation, and status in particular is
    // kept apart so that it passes through enter and its permissions instead of being written onto
    // the card.
    const { vehicle_id, status, template_id, appointment_request_id } = await body(c, {
      vehicle_id: id,
      appointment_request_id: optional(id),
      status: optional(oneOf(ORDER_STATUSES)),
      template_id: optional(id),
    });
    const vehicle = ownRecord(c, c.var.world.vehicles, vehicle_id, 'Araç bulunamadı.');
    const { business } = c.var.member;
    const card = {
      ...NEW,
      id: nextId(),
      business_id: business.id,
      vehicle_id: vehicle.id,
      intake_at: now(),
      stages: [],
    };
    // The card isn't in the world yet and is pushed only after the status and template steps, so a
    // refusal in one of them leaves no half-made order in the list.
    const order = fillIn(c, card, await changes(c, fieldsFor(c)));
    // The history starts with 'received' at the intake time, which the sender may have set. Asking
    // for 'ready' then adds a second stage at the present time, while asking for 'received' adds
    // none.
    order.stages.push({ status: order.status, at: order.intake_at });
    if (status) enter(c, order, status, false);
    const applied_template = template_id ? applyTemplate(c, order, template_id) : undefined;
    c.var.world.serviceOrders.push(order);
    // Ties the appointment to its order. Once service_order_id is set, the owner's service book no
    // longer shows it as an upcoming booking.
    const request = own(c, c.var.world.appointmentRequests).find((asked) => asked.id === appointment_request_id);
    if (request) Object.assign(request, { status: 'won', service_order_id: order.id });
    // Built by hand because applied_template stands beside data, not inside it; when undefined it
    // is missing from the JSON.
    return c.json({ data: show(order), applied_template }, 201);
  })
  .put('/service-orders/:id', member(), async (c) => {
    // Whoever is shown no amounts knows none to write.
    const sent = await changes(c, can(c, 'amounts.view') ? fieldsFor(c) : FIELDS);
    const order = orderOf(c);
    // A client may send the whole card back: an unchanged or absent board_hidden needs no extra
    // permission, only a real change does. Checked before fillIn writes anything.
    const isOnBoardAsBefore = (sent.board_hidden ?? order.board_hidden) === order.board_hidden;
    if (!isOnBoardAsBefore && !can(c, 'orders.status')) refuse(403, 'Bu işlem için yetkiniz yok.');
    return data(c, show(fillIn(c, order, sent)));
  })
  .put('/service-orders/:id/status', member('orders.status'), async (c) => {
    const order = orderOf(c);
    const { status, reopen, ...sent } = await body(c, {
      status: oneOf(ORDER_STATUSES),
      reopen: optional(flag),
      estimated_delivery_at: optional(time),
    });
    // enter would pass over this silently; here the client is told.
    if (order.status === status) refuse(409, 'İş emri zaten bu durumda.');
    const { ready, strict_mode } = deliveryReadiness(c);
    // Unfinished steps hold back 'ready' only in strict mode; otherwise they don't stop the
    // change.
    if (status === 'ready' && strict_mode && !ready) {
      refuse(422, 'Zorunlu teslim adımları bitmeden araç "Hazır" yapılamaz.');
    }
    // Comes before the new estimate is assigned, so a refused move doesn't change the date either.
    enter(c, order, status, reopen === true);
    return data(c, show(Object.assign(order, sent)));
  })
  .put('/service-orders/:id/delivery', member('orders.deliver'), async (c) => {
    const order = orderOf(c);
    const { actual_delivery_at, ...receiver } = await body(c, {
      delivered_to_name: text,
      delivered_to_phone: optional(text),
      actual_delivery_at: optional(time),
      delivery_note: optional(words),
    });
    if (order.status === 'delivered') refuse(409, 'Araç zaten teslim edilmiş.');
    // Passing true counts the delivery itself as the wish to reopen a closed order, but enter
    // still asks for the permission to do so.
    enter(c, order, 'delivered', true);
    // Has to follow enter, which has just set the present time. The stage keeps that time even if
    // an earlier delivery was entered.
    if (actual_delivery_at) order.actual_delivery_at = actual_delivery_at;
    keepPhone(c.var, order, receiver.delivered_to_phone);
    return data(c, show(Object.assign(order, receiver)));
  })
  .put('/service-orders/:id/payment', member('payments.edit'), async (c) => {
    // Being allowed to edit payments isn't enough by itself, since the body sets amounts that the
    // member has to be able to see.
    if (!can(c, 'amounts.view')) refuse(403, 'Tutarları görme yetkiniz yok.');
    const sent = await changes(c, { ...PRICES, ...PAYMENT, payment_status: oneOf(PAYMENT_STATUSES) });
    return data(c, show(fillIn(c, orderOf(c), sent)));
  })
  .put('/service-orders/:id/shared-history', member('shared_history.use'), async (c) => {
    const { shared_history_excluded } = await body(c, { shared_history_excluded: flag });
    // Derived from the flag and written together with it, so the two fields can't disagree after
    // this call.
    const shared_history_pool = shared_history_excluded ? 'hidden' : 'joins';
    return data(c, show(Object.assign(orderOf(c), { shared_history_excluded, shared_history_pool })));
  })
  .put('/service-orders/:id/photo-consent', member('shared_history.use'), async (c) =>
    data(c, show(Object.assign(orderOf(c), await body(c, { photo_consent: flag })))),
  );
