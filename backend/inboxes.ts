import { now } from './figures.ts';
import type { OrderRow } from './seeds/orders.ts';
import { nextId, type World } from './world.ts';

/** Puts an event into a workshop's inbox, and the page that it leads to; the app has the words for it. */
export function tellWorkshop({ notifications }: World, business_id: number, event: string, mobile: string): void {
  notifications.unshift({
    id: nextId(),
    business_id,
    event,
    params: {},
    reference_type: null,
    reference_id: null,
    target: { mobile },
    created_at: now(),
    read_at: null,
  });
}

/** Tells a vehicle owner something, where he has an account; `url` is a path of the web site. */
export function tellOwner(
  { customerNotifications }: World,
  account_id: number | undefined,
  { title, body, url }: { title: string; body: unknown; url: string },
): void {
  if (account_id === undefined) return;
  customerNotifications.unshift({ id: nextId(), account_id, title, body, url, read: false, created_at: now() });
}

/** The account of whoever has booked the job, or keeps it in a service book. */
export function ownerOf({ appointmentRequests, bookJobs }: World, order: OrderRow): number | undefined {
  const booking = appointmentRequests.find(({ service_order_id }) => service_order_id === order.id);
  const job = bookJobs.find(({ token }) => token === order.tracking_token);
  return booking?.account_id ?? job?.account_id;
}
