/*
 * Derives the demo's WhatsApp messages from the stages of the given orders, so that each message
 * bears the time at which its stage was reached. An order without a phone yields none, nor does a
 * stage that has no template.
 */
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

type MessageRow = Row & { readonly service_order_id: number; readonly created_at: string };

/** What customers hear of when their order gets there. */
const told: Record<string, string> = {
  received: 'vehicle_received',
  waiting_customer_approval: 'extra_cost_approval',
  waiting_parts: 'waiting_parts',
  ready: 'vehicle_ready',
  delivered: 'delivered',
};

export function customerMessages(orders: readonly OrderRow[]): { customerMessages: MessageRow[] } {
  // The index counts only stages that passed the filter, so the third told stage of order 12 gets
  // id 122. An eleventh would get 130, which is the first id of order 13.
  const rows = orders.flatMap(({ id, business_id, owner_phone, stages }) =>
    stages
      .filter(({ status }) => owner_phone && told[status])
      .map(({ status, at }, i) => ({
        id: id * 10 + i,
        business_id,
        service_order_id: id,
        channel: 'whatsapp',
        template_type: told[status],
        recipient_phone: owner_phone,
        recipient_email: null,
        status: 'opened_whatsapp',
        created_at: at,
      })),
  );
  return { customerMessages: rows };
}
