/*
 * Follows what customers still owe: a dashboard by due date, a statement for one customer, the
 * collection status of an order, reminders and payment links. What is owed is not stored but
 * worked out by owedOf from the order, so settling a debt means changing the paid or the discount
 * amount. Payment links remember the price and the paid amount at their creation, and asOfNow uses
 * these to show a link as canceled once it asks for too much.
 */
import { sumOf } from '../../src/core/utils/sumOf.ts';
import {
  addToOrder,
  api,
  body,
  type Call,
  can,
  customerOf,
  data,
  member,
  ofOrder,
  orderOf,
  own,
  refuse,
} from '../api.ts';
import { day, oneOf, optional, price } from '../fields.ts';
import { dayOf, now, sum, today } from '../figures.ts';
import { counts, owedOf, paymentStatus, revenueOf } from '../orderAmounts.ts';
import type { OrderRow } from '../seeds/orders.ts';
import { isAwaited, type PaymentLinkRow } from '../seeds/paymentLinks.ts';
import { find } from '../world.ts';

const STATUSES = ['pending', 'promised', 'partial', 'collected', 'written_off'];
const TERM_DAYS = 7;
/** With these, a debt is settled. */
const SETTLED = ['collected', 'written_off'];

/** As agreed, else a week after delivery. */
function dueDate({ due_date, actual_delivery_at }: OrderRow): Temporal.PlainDate | undefined {
  // An order delivered on 3 May without an agreed date is due on 10 May. With neither date it is
  // undefined, and the order is then missing from the due lists though not from the outstanding
  // total.
  if (due_date) return Temporal.PlainDate.from(String(due_date));
  return actual_delivery_at ? dayOf(actual_delivery_at).add({ days: TERM_DAYS }) : undefined;
}

const isOwed = (order: OrderRow) => owedOf(order) > 0;

/** "4.150", "4.150,50" */
const lira = (amount: number) =>
  amount.toLocaleString('tr-TR', { minimumFractionDigits: Number.isInteger(amount) ? 0 : 2 });

const plateOf = (c: Call, { vehicle_id }: OrderRow) => find(c.var.world.vehicles, vehicle_id)?.plate_display;

/**
 * Takes the call first so that the result can be handed to map. An order without a collection
 * status counts as pending.
 */
const show = (c: Call) => (order: OrderRow) => ({
  id: order.id,
  plate: plateOf(c, order),
  customer_name: order.owner_name ?? order.brought_by_name,
  remaining_amount: owedOf(order),
  due_date: dueDate(order)?.toString() ?? null,
  promised_payment_date: order.promised_payment_date ?? null,
  reminder_count: order.reminder_count ?? 0,
  collection_status: order.collection_status ?? 'pending',
});

const bucket = (orders: OrderRow[]) => ({ count: orders.length, total: sumOf(orders.map(owedOf)) });

/** Nobody pays from afar what the workshop has been paid, or has let off, meanwhile: such a link is closed. */
const asOfNow =
  (c: Call) =>
  (link: PaymentLinkRow): PaymentLinkRow => {
    // Links that are no longer awaited skip the search and keep their status.
    const order = isAwaited(link) && c.var.world.serviceOrders.find(({ id }) => id === link.service_order_id);
    if (!order) return link;
    // Compares with the state at the link's creation, so a link is left alone unless something was
    // paid or the price fell since.
    const isLessOwed = order.paid_amount > link.paid || revenueOf(order) < link.price;
    // Take a link for 1000 on an order of 1000: after 400 is paid, 600 is owed and the link is
    // canceled, while a link for 500 stays open. Rounding up spares a link for 601 when 600.40 is
    // owed. The stored row is not changed; a copy carries the new status.
    return isLessOwed && link.amount > Math.ceil(owedOf(order)) ? { ...link, status: 'canceled' } : link;
  };

function dashboard(c: Call) {
  const owed = own(c, c.var.world.serviceOrders).filter(isOwed);
  // Lists owed orders by their distance from today in days. Today is 0 and falls into both today
  // and this week, which runs from 0 to 6; negative numbers are overdue.
  const dueIn = (isWanted: (days: number) => boolean) =>
    owed.filter((order) => {
      const due = dueDate(order);
      // An order without a due date gives undefined and drops out. For plain dates, until counts
      // in days unless told otherwise, so .days is the full distance and not a remainder after
      // months.
      return due && isWanted(today().until(due).days);
    });
  const overdue = dueIn((days) => days < 0);
  // Passed through asOfNow first, so that links canceled by a payment are not counted as awaiting.
  const links = own(c, c.var.world.paymentLinks).map(asOfNow(c));
  return {
    due_today: bucket(dueIn((days) => days === 0)),
    due_this_week: bucket(dueIn((days) => days >= 0 && days < 7)),
    overdue: { ...bucket(overdue), orders: overdue.map(show(c)) },
    open_account_count: owed.filter(({ payment_status }) => payment_status === 'open_account').length,
    outstanding_total: sumOf(owed.map(owedOf)),
    payment_links: {
      awaiting: links.filter(isAwaited).length,
      expired: links.filter(({ status }) => status === 'expired').length,
    },
  };
}

function statement(c: Call) {
  const { id } = customerOf(c);
  const orders = own(c, c.var.world.serviceOrders).filter((order) => order.customer_id === id);
  // The sums run over all of the customer's orders, but orders_count includes just those that pass
  // counts.
  return {
    total_billed: sumOf(orders.map(revenueOf)),
    total_paid: sumOf(orders.map(({ paid_amount }) => paid_amount)),
    total_outstanding: sumOf(orders.map(owedOf)),
    orders_count: orders.filter(counts).length,
    reminders_sent: sum(orders.map(({ reminder_count }) => Number(reminder_count ?? 0))),
    open_orders: orders.filter(isOwed).map(show(c)),
  };
}

const showLink = (c: Call) => (row: PaymentLinkRow) => {
  // price and paid serve asOfNow alone, so they come off after it has run and do not reach the
  // client.
  const { price: _, paid: __, ...link } = asOfNow(c)(row);
  // The plate is that of the order in the path, so this works solely on routes whose :id is an
  // order.
  return { ...link, plate: plateOf(c, orderOf(c)) };
};

export const collections = api()
  .get('/collections/dashboard', member('amounts.view'), (c) => data(c, dashboard(c)))
  .get('/customers/:id/statement', member('amounts.view'), (c) => data(c, statement(c)))
  .put('/service-orders/:id/collection', member(), async (c) => {
    const { collection_status, ...dates } = await body(c, {
      collection_status: oneOf(STATUSES),
      due_date: optional(day),
      promised_payment_date: optional(day),
    });
    // Settling changes money, so it needs a further right. The check stands before the order is
    // touched, and a refusal leaves it as it was.
    if (SETTLED.includes(collection_status) && !can(c, 'payments.edit')) refuse(403, 'Tahsilat alma yetkiniz yok.');
    const order = Object.assign(orderOf(c), dates);
    // Read once, before either amount changes. With 250 owed, "collected" raises the paid amount
    // by 250, and "written_off" raises the discount by 250.
    const owed = owedOf(order);
    // Either way nothing is owed any more, on whichever page: the money has come, or the work is that much cheaper.
    if (collection_status === 'collected') order.paid_amount = sumOf([order.paid_amount, owed]);
    if (collection_status === 'written_off') order.discount_amount = sumOf([order.discount_amount, owed]);
    // Stays on the order while something is still owed, as with a promised or partial payment.
    order.collection_status = collection_status;
    // An account that is settled is closed: what is added to the order later is another debt.
    if (!isOwed(order)) Object.assign(order, { collection_status: 'pending', payment_status: paymentStatus(order) });
    return data(c, show(c)(order));
  })
  .post('/service-orders/:id/payment-reminder', member('amounts.view'), (c) => {
    const order = orderOf(c);
    if (!isOwed(order)) refuse(422, 'Bu iş emrinde bekleyen ödeme yok.');
    // Counts the reminder and composes a text; the sending is left to whoever receives
    // suggested_message.
    order.reminder_count = Number(order.reminder_count ?? 0) + 1;
    const owed = lira(owedOf(order));
    const suggested_message = `Merhaba, ${plateOf(c, order)} plakalı aracınızın servisinden ${owed} TL ödemeniz bekliyor. Sorunuz varsa bize yazabilirsiniz. ${c.var.member.business.name}`;
    return data(c, { reminder_count: order.reminder_count, suggested_message });
  })

  .get('/service-orders/:id/payment-links', member('amounts.view'), (c) =>
    data(c, ofOrder(c, c.var.world.paymentLinks).reverse().map(showLink(c))),
  )
  .post('/service-orders/:id/payment-links', member('amounts.view'), async (c) => {
    const { amount } = await body(c, { amount: price });
    const order = orderOf(c);
    // Refused before a link is made, so none is stored for such an order.
    if (!counts(order)) refuse(422, 'İptal edilen iş için ödeme linki oluşturulamaz.');
    const url = `https://ravelo.example/ode/${crypto.randomUUID()}`;
    // The state that asOfNow later compares with. Without it, a payment made after the link could
    // not be told from one made before.
    const known = { price: revenueOf(order), paid: order.paid_amount };
    const link = { url, amount, currency: 'TRY', status: 'created', created_at: now(), paid_at: null, ...known };
    return data(c, showLink(c)(addToOrder(c, c.var.world.paymentLinks, link)), 201);
  });
