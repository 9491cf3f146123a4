/*
 * Turns the token of a job's link into the service record that a customer reads. A record that the
 * job already carries is used as it is; otherwise one is put together from the order with that
 * token and the work, parts and photos that point to it.
 */
import { progressOf } from './appointments.ts';
import { OWN_SLUG } from './bookingCalendar.ts';
import { dayOf } from './figures.ts';
import { revenueOf } from './orderAmounts.ts';
import type { BookJobRow, ServiceRecord } from './seeds/garage.ts';
import type { OrderRow } from './seeds/orders.ts';
import { find, type World } from './world.ts';

/** The steps that a customer cares for. */
const STAGES: Record<string, string> = {
  received: 'Araç teslim alındı',
  ready: 'Teslime hazır',
  delivered: 'Teslim edildi',
};

/**
 * Cancelled work is left out; if nothing remains, the planned work stands in for it, then a
 * general label. Only installed parts and shareable photos get through. A revenue of 0 becomes
 * null, whereas `paid` is passed on unchanged. Stages keep their order, but those without a label
 * in STAGES are dropped. The order's business has to exist in the world.
 */
function recordOfOrder({ businesses, workItems, orderParts, photos }: World, order: OrderRow): ServiceRecord {
  const { name, phone } = find(businesses, order.business_id)!;
  const ofOrder = ({ service_order_id }: { service_order_id: number | null }) => service_order_id === order.id;
  const work = workItems.filter((item) => ofOrder(item) && item.status !== 'cancelled').map((item) => item.name);
  return {
    date: dayOf(order.intake_at).toString(),
    business: { name: String(name), slug: OWN_SLUG, phone: String(phone) },
    status_label: progressOf(order),
    items: (work.length > 0 ? work : [order.planned_work ?? 'Servis işi']).map(String),
    parts: orderParts
      .filter((part) => ofOrder(part) && part.status === 'installed')
      .map((part) => ({ name: String(part.name), quantity: part.quantity })),
    amount: revenueOf(order) || null,
    paid: order.paid_amount,
    note: order.customer_visible_notes ? String(order.customer_visible_notes) : null,
    photos: photos.filter((photo) => ofOrder(photo) && photo.is_shareable).map(({ id }) => `/api/photos/${id}/picture`),
    stages: order.stages.flatMap(({ status, at }) => (STAGES[status] ? [{ label: STAGES[status], at }] : [])),
  };
}

/** What the link of a job leads to; nothing once the workshop has closed it. */
export function recordOf(world: World, { token, elsewhere }: Pick<BookJobRow, 'token' | 'elsewhere'>) {
  // `elsewhere` wins even if an order matches. With neither, the result is undefined.
  const order = world.serviceOrders.find(({ tracking_token }) => tracking_token === token);
  return elsewhere ?? (order && recordOfOrder(world, order));
}
