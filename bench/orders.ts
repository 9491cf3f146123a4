/*
 * Builds the reply text of 5,000 orders from the demo ones and, as a separate step, turns such
 * text into `ServiceOrder` records, so that a caller can time the reading without the building.
 */
import { list } from '~/core/utils/json';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { orders } from '../backend/seeds/orders';

const demo = orders().serviceOrders.map(({ stages: _, ...order }) => order);

/** No two orders share a time: what is read for the first time is new. */
const later = (time: unknown, seconds: number) =>
  typeof time === 'string' ? new Date(Date.parse(time) + seconds * 1_000).toISOString() : null;

const largeReply = () =>
  JSON.stringify({
    data: Array.from({ length: 5_000 }, (_, i) => {
      const order = demo[i % demo.length]!;
      const times = {
        intake_at: later(order.intake_at, i),
        estimated_delivery_at: later(order.estimated_delivery_at, i),
        actual_delivery_at: later(order.actual_delivery_at, i),
      };
      // `times` and `id` come after the spread to replace the demo order's own values.
      return { ...order, ...times, id: i };
    }),
  });

const ordersOf = (reply: string) => list(JSON.parse(reply)).map(ServiceOrder.fromJson);

declare global {
  interface Window {
    orders: { largeReply: typeof largeReply; ordersOf: typeof ordersOf };
  }
}
window.orders = { largeReply, ordersOf };
