/*
 * Builds ten pieces of news for one workshop from the orders and quote requests it is handed, so
 * that counts, days and links agree with the rows they speak of. Each entry holds what sets it
 * apart, and the last map fills in the rest and turns it into a row. Sorting has to come before
 * that map, since both ids and list order follow from it.
 */
import { sumOf } from '../../src/core/utils/sumOf.ts';
import { ago, dayOf, lastAt } from '../figures.ts';
import type { Row } from '../Row.ts';
import { orderOps } from './orderOps.ts';
import type { OrderRow } from './orders.ts';
import type { QuoteRequestRow } from './quoteRequests.ts';

interface NotificationPreferences {
  readonly muted_events?: string[];
  readonly quiet_start?: string | null;
  readonly quiet_end?: string | null;
}

/**
 * An entry without mobile needs an order, because its page then defaults to /orders/ with the id
 * of that order.
 */
interface News {
  readonly at: string;
  readonly event: string;
  readonly params?: Record<string, number>;
  readonly mobile?: string;
  /** In place of a page: the order that it is about. */
  readonly order?: OrderRow;
  readonly isRead?: boolean;
}

/** What the demo workshop was told lately, newest first. */
export function notifications(serviceOrders: OrderRow[], { quoteRequests }: { quoteRequests: QuoteRequestRow[] }) {
  // Takes the first request as the newest, so the list must come newest first; with an empty list
  // the link would end in undefined.
  const [newestQuote] = quoteRequests;
  /** With this, the work went on. */
  const approval = orderOps(serviceOrders).approvals.findLast(({ status }) => status === 'approved')!;
  const orderThat = (status: string) => serviceOrders.find((order) => order.status === status);
  /** The orders of which this happened on the day of that time. */
  const ordersOf = (time: string, happened: 'intake_at' | 'estimated_delivery_at' | 'actual_delivery_at') => {
    const day = dayOf(time);
    // Orders with null in the field are dropped before dayOf gets to see it; the others match by
    // day, whatever the hour.
    return serviceOrders.filter((order) => order[happened] && dayOf(order[happened]).equals(day));
  };
  const morning = lastAt(8);
  const evening = lastAt(18);
  const waiting = orderThat('waiting_parts');
  // Counts from the day the order entered its last stage to the day of the news itself, not to
  // now, so that the number fits the time shown beside it.
  const daysWaited = dayOf(waiting?.stages.at(-1)?.at).until(dayOf(ago(0.9))).days;
  const news: News[] = [
    {
      at: approval.decided_at!,
      event: 'customer_approval_received',
      order: serviceOrders.find(({ id }) => id === approval.service_order_id),
    },
    { at: ago(0.04), event: 'quote_request_received', mobile: `/quote-requests/${newestQuote?.id}` },
    { at: ago(0.1), event: 'appointment_request_received', mobile: '/appointment-requests' },
    {
      at: morning,
      event: 'deliveries_due_today',
      params: { count: ordersOf(morning, 'estimated_delivery_at').length },
      mobile: '/orders?teslim=bugun',
    },
    { at: ago(0.9), event: 'order_waiting_parts_long', params: { days: daysWaited }, order: waiting },
    { at: ago(1.1), event: 'payment_outstanding', params: { amount: 12500 }, mobile: '/collections', isRead: true },
    { at: ago(2), event: 'review_received', params: { rating: 5 }, mobile: '/reviews', isRead: true },
    {
      at: evening,
      event: 'daily_summary',
      params: {
        intake_count: ordersOf(evening, 'intake_at').length,
        delivered_count: ordersOf(evening, 'actual_delivery_at').length,
        collected_amount: sumOf(ordersOf(evening, 'actual_delivery_at').map(({ paid_amount }) => paid_amount)),
        pending_requests: 1,
      },
      mobile: '/dashboard',
      isRead: true,
    },
    { at: ago(2.4), event: 'boost_expired', mobile: '/boosts', isRead: true },
    { at: ago(5.9), event: 'support_replied', mobile: '/support', isRead: true },
  ];
  // Times are compared as text, so all must share one format. Ids then count down: of ten entries
  // the newest gets 10 and the oldest 1.
  news.sort((a, b) => b.at.localeCompare(a.at));
  return {
    notifications: news.map(
      ({ at, event, params = {}, order, mobile = `/orders/${order?.id}`, isRead = false }, i): Row => ({
        id: news.length - i,
        business_id: 1,
        event,
        params,
        reference_type: order ? 'service_order' : null,
        reference_id: order?.id ?? null,
        target: { mobile },
        created_at: at,
        read_at: isRead ? at : null,
      }),
    ),
    /** When each member has read which of those that are new. */
    readNotifications: new Map<number, ReadonlyMap<number, string>>(),
    /** What each member wants to hear of. */
    notificationPreferences: new Map<number, NotificationPreferences>(),
  };
}
