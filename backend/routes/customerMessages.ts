/*
 * Keeps the record of messages to a workshop's customers, hands out and revokes the tracking link
 * of an order, and sets how busy the workshop is. The three posting routes share record, which
 * reads the body and stores a row with the status that the route gives it. Each route is guarded
 * by member, some with a named permission.
 */
import { addToOrder, api, body, type Call, data, member, ofOrder, orderOf, own, refuse } from '../api.ts';
import { email, oneOf, optional, text } from '../fields.ts';
import { now } from '../figures.ts';

const TEMPLATES = [
  'vehicle_received',
  'inspection_completed',
  'extra_cost_approval',
  'waiting_parts',
  'work_started',
  'work_completed',
  'vehicle_ready',
  'payment_reminder',
  'delivered',
];
const CHANNELS = ['whatsapp', 'phone_call', 'customer_link', 'email'];
const AVAILABILITIES = ['available_today', 'busy', 'appointment_only', 'accepts_emergency', 'closed_today'];

/** Notes a message to the customer of the order. */
async function record(c: Call, status: string, channel?: string) {
  const message = await body(c, {
    channel: optional(oneOf(CHANNELS)),
    template_type: oneOf(TEMPLATES),
    recipient_phone: optional(text),
    recipient_email: optional(email),
  });
  // Looks at the route's channel, so a preview that names email in its body needs no address.
  if (channel === 'email' && !message.recipient_email) refuse(422, 'Müşterinin e-posta adresi yok.');
  const sent = { channel: channel ?? message.channel, status, created_at: now() };
  return addToOrder(c, c.var.world.customerMessages, { ...message, ...sent });
}

/** What customers hear from the workshop: messages, the link to follow their order, how busy it is today. */
export const customerMessages = api()
  .get('/customer-notifications', member(), (c) =>
    data(
      c,
      own(c, c.var.world.customerMessages).filter(({ status }) => status !== 'draft'),
    ),
  )
  .get('/service-orders/:id/notifications', member(), (c) =>
    data(c, ofOrder(c, c.var.world.customerMessages).reverse()),
  )
  .post('/service-orders/:id/notifications/whatsapp-opened', member(), async (c) =>
    data(c, { notification: await record(c, 'opened_whatsapp', 'whatsapp') }, 201),
  )
  .post('/service-orders/:id/notifications/email-send', member(), async (c) =>
    data(c, await record(c, 'sent', 'email'), 201),
  )
  .post('/service-orders/:id/notifications/preview', member(), async (c) => data(c, await record(c, 'draft'), 201))

  .post('/service-orders/:id/tracking-link', member(), (c) => {
    const order = orderOf(c);
    // An existing token is kept, so asking again returns the same link.
    order.tracking_token ??= crypto.randomUUID();
    const { tracking_token } = order;
    return data(c, { tracking_token, tracking_url: `https://ravelo.example/takip/${tracking_token}` });
  })
  .delete('/service-orders/:id/tracking-link', member('amounts.view'), (c) => {
    // Clearing the token makes the next request for a link create a fresh one, since ??= fills
    // null.
    orderOf(c).tracking_token = null;
    return data(c, {});
  })
  .put('/businesses/current/availability', member('booking.settings'), async (c) => {
    const { status } = await body(c, { status: oneOf(AVAILABILITIES) });
    c.var.member.business.availability_status = status;
    return data(c, { availability_status: status });
  });
