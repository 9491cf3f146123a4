/*
 * Shows a workshop what customers asked for on its public page and takes its answers. There are
 * two paths: a plain request is answered with a price, a time or a note through PUT, while a
 * booking, which has a `slot_state`, moves from state to state through the `booking` address.
 * `ANSWERS` holds the allowed moves together with the words for customer and workshop. Both paths
 * change the row in place, tell the customer through `tell` and return it as `showRequest` shapes
 * it.
 */
import { api, body, type Call, changes, data, member, own, ownRecord, refuse } from '../api.ts';
import { stateLabelOf } from '../appointments.ts';
import { flag, oneOf, optional, price, textUpTo, time } from '../fields.ts';
import { tellOwner } from '../inboxes.ts';
import type { AppointmentRow } from '../seeds/bookings.ts';

/** By the last word of the address. */
const ANSWERS = new Map(
  Object.entries({
    confirm: {
      from: 'requested',
      to: 'confirmed',
      reasons: [],
      told: 'Randevun onaylandı',
      message: 'Randevu onaylandı; müşteriye haber verildi.',
    },
    decline: {
      from: 'requested',
      to: 'declined',
      reasons: ['slot_full', 'closed_that_day', 'not_our_work', 'other'],
      told: 'Randevun onaylanmadı',
      message: 'Randevu onaylanmadı; müşteriye haber verildi.',
    },
    cancel: {
      from: 'confirmed',
      to: 'cancelled',
      reasons: ['emergency', 'staff_unavailable', 'other'],
      told: 'Randevun iptal edildi',
      message: 'Randevu iptal edildi; müşteriye haber verildi.',
    },
  }),
);

/**
 * Takes the call first, so that `showRequest(c)` can be handed straight to `map`. Missing amounts
 * become null, so both fields are present in the answer.
 */
export const showRequest =
  (c: Call) =>
  ({ quoted_amount = null, quoted_amount_max = null, ...row }: AppointmentRow) => ({
    ...row,
    quoted_amount,
    quoted_amount_max,
    slot_state_label: stateLabelOf(c.var.world, row),
  });

/** Tells whoever has asked, with the workshop's own words where it has some. */
function tell(c: Call, { account_id }: AppointmentRow, title: string, words?: string | null): void {
  // Empty parts are dropped, so without words the body is just the workshop's name, with no colon
  // after it.
  const body = [c.var.member.business.name, words].filter(Boolean).join(': ');
  tellOwner(c.var.world, account_id, { title, body, url: '/hesabim/randevular' });
}

/** Bookings that the workshop has not answered yet. */
export const waitingRequests = (c: Call) =>
  own(c, c.var.world.appointmentRequests).filter(({ slot_state }) => slot_state === 'requested');

/** What customers ask for on the workshop's public page. */
export const appointmentRequests = api()
  .get('/appointment-requests', member('quotes.view'), (c) =>
    data(c, own(c, c.var.world.appointmentRequests).map(showRequest(c))),
  )
  .put('/appointment-requests/:id', member('appointments.respond'), async (c) => {
    const request = ownRecord(c, c.var.world.appointmentRequests, c.req.param('id'), 'Talep bulunamadı.');
    // `contacted` is taken out of the rest, so it is neither written to the row nor counted as
    // news.
    const { contacted, ...answer } = await changes(c, {
      status: oneOf(['new', 'contacted', 'won', 'closed']),
      contacted: flag,
      quoted_amount: optional(price),
      quoted_amount_max: optional(price),
      slot_at: optional(time),
      business_note: optional(textUpTo(500)),
    });
    // A row with a slot state is a booking whose time the customer picked; only plain requests get
    // a time from the workshop.
    if (request.slot_state && 'slot_at' in answer) refuse(422, 'Saati müşteri seçti; takvimden değişir.');
    // Has to be worked out before the assignment below, after which every field would equal the
    // row. Sending the same price twice is news only the first time.
    const isNews = Object.entries(answer).some(([field, value]) => request[field] !== value);
    // An answer without a status marks the request as contacted. One with a status is the
    // workshop's own bookkeeping, and the customer is not told.
    Object.assign(request, answer, answer.status ? {} : { status: 'contacted' });
    if (isNews && !answer.status) tell(c, request, 'Randevu talebine cevap geldi', answer.business_note);
    return data(c, showRequest(c)(request));
  })
  .post('/appointment-requests/:id/booking/:answer', member('appointments.respond'), async (c) => {
    // An unknown last word of the address ends here with 404, before the booking is looked up.
    const { from, to, reasons, told, message } = ANSWERS.get(c.req.param('answer')) ?? refuse(404, 'Sayfa bulunamadı.');
    const request = ownRecord(c, c.var.world.appointmentRequests, c.req.param('id'), 'Randevu bulunamadı.');
    // A reason is asked for only where the answer lists some, so confirming needs none. Each
    // answer has its own list: "slot_full" fits declining but not cancelling.
    const { message: words } = await body(c, {
      ...(reasons.length > 0 && { reason: oneOf(reasons) }),
      message: optional(textUpTo(255)),
    });
    // Each move starts from one state. Confirming twice fails the second time, because the booking
    // is already "confirmed", and a booking still waiting can be declined but not cancelled.
    if (request.slot_state !== from) {
      refuse(422, `Randevunun durumu değişmiş: ${stateLabelOf(c.var.world, request) ?? 'saat seçilmemiş'}.`);
    }
    // Once a work order exists, the booking's state stays as it is.
    if (request.service_order_id) refuse(422, 'Bu randevunun iş emri açıldı; artık iş emrinden ilerler.');
    request.slot_state = to;
    tell(c, request, told, words);
    return c.json({ data: showRequest(c)(request), message });
  });
