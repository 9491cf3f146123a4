import { inDays } from '../figures.ts';
import type { Row } from '../world.ts';

export interface NotificationPreferences {
  readonly muted_events?: string[];
  readonly quiet_start?: string | null;
  readonly quiet_end?: string | null;
}

/** What the demo workshop was told lately, newest first. */
export function notifications() {
  const notification = (id: number, event: string, daysAgo: number, mobile: string, isRead: boolean): Row => ({
    id,
    business_id: 1,
    event,
    params: {},
    target: { mobile },
    created_at: inDays(-daysAgo),
    read_at: isRead ? inDays(-daysAgo + 0.05) : null,
  });
  return {
    notifications: [
      notification(5, 'customer_approval_received', 0.02, '/orders', false),
      notification(4, 'appointment_request_received', 0.1, '/appointment-requests', false),
      notification(3, 'deliveries_due_today', 0.3, '/orders?teslim=bugun', false),
      notification(2, 'review_received', 1.2, '/reviews', true),
      notification(1, 'daily_summary', 1.6, '/dashboard', true),
    ],
    /** What each member wants to hear of. */
    notificationPreferences: new Map<number, NotificationPreferences>(),
  };
}
