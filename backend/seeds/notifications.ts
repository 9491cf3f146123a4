import { dayOf, inDays, today } from '../figures.ts';
import type { Row } from '../world.ts';
import { type OrderRow, orders } from './orders.ts';
import { quoteRequests } from './quoteRequests.ts';

export interface NotificationPreferences {
  readonly muted_events?: string[];
  readonly quiet_start?: string | null;
  readonly quiet_end?: string | null;
}

interface News {
  /** How long ago, in days. */
  readonly ago: number;
  readonly event: string;
  readonly params?: Record<string, number>;
  readonly mobile?: string;
  /** In place of a page: the order that it is about. */
  readonly order?: OrderRow;
  readonly isRead?: boolean;
}

/** What the demo workshop was told lately, newest first. */
export function notifications() {
  const { serviceOrders } = orders();
  const [newestQuote] = quoteRequests().quoteRequests;
  const orderThat = (status: string) => serviceOrders.find((order) => order.status === status);
  const dueToday = serviceOrders.filter(
    ({ status, estimated_delivery_at: due }) =>
      due && dayOf(due).equals(today()) && status !== 'delivered' && status !== 'canceled',
  );
  const news: News[] = [
    { ago: 0.02, event: 'customer_approval_received', order: orderThat('waiting_customer_approval') },
    { ago: 0.04, event: 'quote_request_received', mobile: `/quote-requests/${newestQuote?.id}` },
    { ago: 0.1, event: 'appointment_request_received', mobile: '/appointment-requests' },
    { ago: 0.3, event: 'deliveries_due_today', params: { count: dueToday.length }, mobile: '/orders?teslim=bugun' },
    { ago: 0.9, event: 'order_waiting_parts_long', params: { days: 8 }, order: orderThat('waiting_parts') },
    { ago: 1.1, event: 'payment_outstanding', params: { amount: 12500 }, mobile: '/collections', isRead: true },
    { ago: 1.2, event: 'review_received', params: { rating: 5 }, mobile: '/reviews', isRead: true },
    {
      ago: 1.6,
      event: 'daily_summary',
      params: { intake_count: 4, delivered_count: 2, collected_amount: 9850, pending_requests: 1 },
      mobile: '/dashboard',
      isRead: true,
    },
    { ago: 2.4, event: 'boost_expired', mobile: '/boosts', isRead: true },
    { ago: 4, event: 'support_replied', mobile: '/support', isRead: true },
  ];
  return {
    notifications: news.map(
      ({ ago, event, params = {}, order, mobile = `/orders/${order?.id}`, isRead = false }, i): Row => ({
        id: news.length - i,
        business_id: 1,
        event,
        params,
        reference_type: order ? 'service_order' : null,
        reference_id: order?.id ?? null,
        target: { mobile },
        created_at: inDays(-ago),
        read_at: isRead ? inDays(-ago + 0.05) : null,
      }),
    ),
    /** What each member wants to hear of. */
    notificationPreferences: new Map<number, NotificationPreferences>(),
  };
}
