/*
 * Shows a workshop its quote requests and lets it dismiss or report them, block a customer, report
 * a no-show or object to a strike. A request's state is not stored: stateOf derives it from the
 * offer, the outcome, the dismissed flag and the clock, and the tabs, pictures and permitted
 * actions follow from that. Handlers reach requests through requests, which checks that the quote
 * centre is switched on and drops what shown filters out; requestOf then picks one by id from the
 * same list. The offer routes reuse requestOf, checkOpen, isInTime and showRequest, so both sides
 * judge a request alike.
 */
import { api, body, type Call, can, data, member, own, ownRecord, query, refuse } from '../api.ts';
import { id, oneOf, optional, text, textUpTo } from '../fields.ts';
import { inDays, now } from '../figures.ts';
import { FILM_MS, film } from '../film.ts';
import { drawPicture, image } from '../pictures.ts';
import type { AppointmentRow } from '../seeds/bookings.ts';
import type { QuoteOfferRow, QuoteRequestRow, StrikeRow } from '../seeds/quoteRequests.ts';
import { find, nextId, remove } from '../world.ts';

const MOST_REVISIONS = 3;
const PAGE = 30;
const SHORTEST_OBJECTION = 10;

/**
 * Strict: a time equal to now has passed. A string that can't be parsed gives NaN and so counts as
 * passed as well.
 */
const isAhead = (time: string) => Date.parse(time) > Date.now();

/** Whether the customer still waits for offers. */
const isOpen = ({ offers_close_at }: QuoteRequestRow) => offers_close_at === null || isAhead(offers_close_at);

/**
 * The workshop's own deadline goes before the general closing time. The result is null only when
 * neither is set, which means no time limit.
 */
const deadlineOf = ({ my_deadline_at, offers_close_at }: QuoteRequestRow) => my_deadline_at ?? offers_close_at;

/** Whether this workshop may still offer, or change its offer. */
export function isInTime(request: QuoteRequestRow): boolean {
  // Both checks are needed, because the own deadline may fall before or after the closing time.
  // With closing at 18:00 and an own deadline of 17:00, the request is open at 17:30 but no longer
  // in time; an own deadline of 19:00 doesn't extend it past 18:00.
  const deadline = deadlineOf(request);
  return isOpen(request) && (deadline === null || isAhead(deadline));
}

/**
 * Accepted, rejected and withdrawn offers are not active, nor is null. As a type guard it lets
 * callers use the offer without a further null check.
 */
export const isActive = (offer: QuoteOfferRow | null): offer is QuoteOfferRow =>
  offer?.status === 'submitted' || offer?.status === 'revised';

/**
 * The order decides: an accepted offer wins over an outcome, an outcome over an active offer, and
 * an active offer over a dismissal. A withdrawn offer matches none of these, so an open,
 * undismissed request goes back to 'new' and can be answered again.
 */
function stateOf(request: QuoteRequestRow): string {
  if (request.offer?.status === 'accepted') return 'won';
  if (request.outcome) return request.outcome;
  if (isActive(request.offer)) return 'offered';
  if (request.dismissed) return 'dismissed';
  return isOpen(request) ? 'new' : 'closed';
}

const TABS = ['new', 'offered', 'won', 'closed'];

/**
 * States without a tab of their own, such as 'dismissed', are filed under 'closed'. Code that
 * hides pictures or video relies on this.
 */
const tabOf = (request: QuoteRequestRow) => {
  const state = stateOf(request);
  return TABS.includes(state) ? state : 'closed';
};

/**
 * The keys go to the client too, as the refusal's code and as offer_blocker, so renaming one
 * changes what the client receives.
 */
const BLOCKERS: Record<string, string> = {
  quote_center_banned: "İşletmeniz Teklif Merkezi'nden çıkarıldı; teklif veremezsiniz.",
  window_closed: 'Bu talebin teklif süresi doldu.',
  deadline_passed: 'Size ayrılan teklif süresi doldu.',
  dismissed: 'Bu talebi pas geçtiniz; teklif veremezsiniz.',
};

/** Why the workshop can't offer, whatever it offers. */
function blockerOf(c: Call, request: QuoteRequestRow): keyof typeof BLOCKERS | null {
  // Compared with false on purpose: a business where the field is missing may still offer.
  if (c.var.member.business.quote_can_offer === false) return 'quote_center_banned';
  // Has to come before the deadline check. isInTime is also false for a request that has closed,
  // which would then be reported as 'deadline_passed' instead of 'window_closed'.
  if (request.outcome || request.offer?.status === 'accepted' || !isOpen(request)) return 'window_closed';
  if (request.dismissed) return 'dismissed';
  return isInTime(request) ? null : 'deadline_passed';
}

export function checkOpen(c: Call, request: QuoteRequestRow): void {
  const code = blockerOf(c, request);
  if (code) refuse(422, BLOCKERS[code]!, { code });
}

/**
 * Counts down from three: null gives 3, an offer with revised_count 2 gives 1. The first offer has
 * a count of 0 and so costs nothing.
 */
export const revisionsLeft = (offer: QuoteOfferRow | null) => MOST_REVISIONS - (offer?.revised_count ?? 0);

/** What the workshop is shown: nothing that waits to be looked into, and no customer whom it has blocked. */
function shown(c: Call): QuoteRequestRow[] {
  // A block names one request but works on the customer, by phone number. Blocking request 7 also
  // hides the workshop's other requests from the same number, except those it has won. The numbers
  // are gathered before hidden requests are dropped, so a block on a hidden request still works.
  const { quoteRequests, quoteBlocks } = c.var.world;
  const all = own(c, quoteRequests);
  const blocks = own(c, quoteBlocks).map(({ quote_request_id }) => quote_request_id);
  const blocked = all.filter((request) => blocks.includes(request.id)).map(({ customer }) => customer.phone);
  const isWanted = (request: QuoteRequestRow) =>
    stateOf(request) === 'won' || !blocked.includes(request.customer.phone);
  // Unlike a block, the hidden flag removes a won request as well.
  return all.filter((request) => !request.hidden && isWanted(request));
}

/** Requests that wait for this workshop's offer. */
export const newRequests = (c: Call) => shown(c).filter((request) => tabOf(request) === 'new');

function requests(c: Call): QuoteRequestRow[] {
  // Object() turns null or undefined into an empty object, so a business without capabilities gets
  // the 403 below instead of a TypeError.
  const { quote_center } = Object(c.var.member.business.platform_capabilities);
  if (!quote_center) refuse(403, 'Teklif Merkezi hesabınızda açık değil.', { code: 'quote_center_disabled' });
  return shown(c);
}

/** The request that the address names. */
export const requestOf = (c: Call): QuoteRequestRow =>
  ownRecord(c, requests(c), c.req.param('id'), 'Bu talep artık size açık değil.');

/**
 * Keeps the first two characters: "34 ABC 123" becomes "34 *** ***".
 */
const masked = (plate: string) => `${plate.slice(0, 2)} *** ***`;

/** Once the workshop is out of it, the pictures are the customer's again. */
const photosOf = (request: QuoteRequestRow) =>
  tabOf(request) === 'closed' ? [] : request.photos.map((_, i) => ({ id: i + 1, width: 960, height: 720 }));

/**
 * The short form for the list, also spread into showRequest. The plate is masked here whatever the
 * state is, and photo_count still gives the full number when photosOf has emptied the list.
 */
function summary(request: QuoteRequestRow) {
  const { id, via, trade_label, district, vehicle, plate, photos, offers_close_at, offer } = request;
  return {
    id,
    via,
    state: stateOf(request),
    trade_label,
    city: 'İstanbul',
    district,
    vehicle,
    plate_masked: masked(plate),
    photo_count: photos.length,
    cover_photo: photosOf(request)[0] ?? null,
    offers_close_at,
    my_deadline_at: deadlineOf(request),
    open_ended: offers_close_at === null,
    my_offer: offer && { status: offer.status, rejected_reason: offer.rejected_reason ?? null },
  };
}

function showOffer(request: QuoteRequestRow) {
  if (!request.offer) return null;
  // first_amount is taken out so that the spread doesn't send it. The client sees it as
  // discounted_from, and only after a drop: first 1,000 and now 900 gives 1,000, while an
  // unchanged price gives null.
  const { quoted_amount, quoted_amount_max, first_amount, ...offer } = request.offer;
  const discounted_from = first_amount > quoted_amount ? first_amount : null;
  // The same two conditions that requestWithOffer enforces. Withdrawing and editing the note need
  // nothing more, but revising also needs a revision left.
  const isChangeable = isActive(request.offer) && isInTime(request);
  return {
    ...offer,
    quoted_amount,
    quoted_amount_max,
    discounted_from,
    can_revise: isChangeable && revisionsLeft(request.offer) > 0,
    can_withdraw: isChangeable,
    can_edit_media: isChangeable,
    revisions_left: revisionsLeft(request.offer),
  };
}

const canObject = ({ status, objection_until }: StrikeRow) => status === 'pending' && isAhead(objection_until);

const appointmentOf = (c: Call, { appointment_id }: QuoteRequestRow) =>
  find(c.var.world.appointmentRequests, appointment_id) as AppointmentRow | undefined;

/** Until the vehicle is here, or the appointment is off. */
const isExpected = ({ slot_state, service_order_id }: AppointmentRow) =>
  slot_state === 'confirmed' && !service_order_id;

/**
 * Possible once the slot time has come, while the appointment is confirmed and no service order
 * has been made from it, and only if no no-show has been reported yet.
 */
function canReportNoShow(c: Call, request: QuoteRequestRow): boolean {
  const appointment = appointmentOf(c, request);
  return appointment !== undefined && isExpected(appointment) && !request.no_show && !isAhead(appointment.slot_at!);
}

function afterwards(c: Call, request: QuoteRequestRow) {
  const { customer, plate, no_show, against_me } = request;
  const appointment = appointmentOf(c, request);
  // The customer's name, phone and full plate are given out from here, so they stay back until the
  // request has an appointment.
  if (!appointment) return { contact: null, strikes: null };
  const maySay = can(c, 'quotes.send');
  return {
    contact: {
      customer_name: customer.name,
      phone: customer.phone,
      plate_display: plate,
      appointment_request_id: appointment.id,
      slot_at: appointment.slot_state === 'cancelled' ? null : appointment.slot_at,
      service_order_id: appointment.service_order_id ?? null,
    },
    strikes: {
      can_report_no_show: maySay && canReportNoShow(c, request),
      no_show_available_at: isExpected(appointment) ? appointment.slot_at : null,
      no_show,
      against_me: against_me && { ...against_me, can_object: maySay && canObject(against_me) },
    },
  };
}

export function showRequest(c: Call, request: QuoteRequestRow) {
  const { trade_key, description, trade_details, dismissed, reported, has_video, video, offer } = request;
  const blocker = blockerOf(c, request);
  const isUnanswered = stateOf(request) === 'new';
  // Order matters: my_offer below overwrites the short version that summary brings.
  return {
    ...summary(request),
    ...afterwards(c, request),
    trade_key,
    description,
    trade_details,
    photos: photosOf(request),
    video:
      has_video && tabOf(request) !== 'closed'
        ? { kind: 'video', mime: video?.type ?? 'video/webm', duration_ms: video ? null : FILM_MS }
        : null,
    my_offer: showOffer(request),
    can_offer: isUnanswered && !blocker && revisionsLeft(offer) > 0,
    can_dismiss: isUnanswered,
    can_report: !reported,
    dismissed,
    reported,
    offer_blocker: blocker,
    deadline_passed: blocker === 'deadline_passed',
    tender_duration_minutes: request.tender_duration_minutes,
    dot_commitment: request.dot_commitment,
    not_selected_reason: request.not_selected_reason,
    price_ask: request.price_ask,
  };
}

/** "İH-00002S" and "2s" alike. */
const codeOf = (typed: string) =>
  typed
    .toUpperCase()
    .replaceAll('İ', 'I')
    .replace(/[\s-]/g, '')
    .replace(/^(IH)?0*/, '');

/** Customers who asked for a quote, and what becomes of it. */
export const quoteRequests = api()
  .get('/quote-requests', member('quotes.view'), (c) => {
    const { tab, before_id, code } = query(c, { tab: oneOf(TABS), before_id: optional(id), code: optional(text) });
    // A code searches across the tabs by the id in base 36. "İH-00002S" is reduced to "2S", which
    // is 2 × 36 + 28, so it finds request 100.
    const isWanted = (request: QuoteRequestRow) =>
      code ? request.id.toString(36).toUpperCase() === codeOf(code) : tabOf(request) === tab;
    const rows = requests(c)
      .filter((request) => isWanted(request) && (!before_id || request.id < before_id))
      .toSorted((a, b) => b.id - a.id);
    // Ids run downwards from page to page. With 31 matches the first page holds 30 and
    // next_before_id is the id of its last row; asking with that id returns the 31st, since the
    // comparison is strict.
    const page = rows.slice(0, PAGE);
    const has_more = rows.length > page.length;
    const meta = { has_more, next_before_id: has_more ? page.at(-1)?.id : null };
    return c.json({ data: page.map(summary), meta });
  })
  .get('/quote-requests/summary', member('quotes.view'), (c) => {
    // Called for its refusal alone: newRequests reads shown directly and would not check whether
    // the quote centre is switched on.
    requests(c);
    return data(c, { new_count: newRequests(c).length });
  })
  .get('/quote-requests/customer-blocks', member('quotes.view'), (c) => data(c, own(c, c.var.world.quoteBlocks)))
  .delete('/quote-requests/customer-blocks/:id', member('quotes.send'), (c) => {
    const { world } = c.var;
    const block = ownRecord(c, world.quoteBlocks, c.req.param('id'), 'Engel bulunamadı; kaldırılmış olabilir.');
    // Blocks are looked up afresh on each read, so the customer's requests reappear at once unless
    // another block covers the same phone number.
    remove(world, 'quoteBlocks', block.id);
    return data(c, {});
  })
  .get('/quote-requests/:id', member('quotes.view'), (c) => data(c, showRequest(c, requestOf(c))))
  .get('/quote-requests/:id/photos/:photo', member('quotes.view'), (c) => {
    const request = requestOf(c);
    // Photo ids start at 1, so the position is looked up in the list from photosOf. An unknown id,
    // or a closed request with its empty list, gives -1; nothing is stored at that index, which
    // leads to the 404.
    const photo = photosOf(request).findIndex(({ id }) => String(id) === c.req.param('photo'));
    const motif = request.photos[photo] ?? refuse(404, 'Fotoğraf bulunamadı.');
    if (motif instanceof File) return new Response(motif);
    // A drawn picture shows the plate, so it follows the same rule as the contact details: masked
    // until there is an appointment.
    const plate = request.appointment_id ? request.plate : masked(request.plate);
    const picture = drawPicture(motif, { plate, color: request.color, mileage: 60_000 + request.id });
    return image(picture);
  })
  .get('/quote-requests/:id/video', member('quotes.view'), (c) => {
    const request = requestOf(c);
    if (!request.has_video || tabOf(request) === 'closed') refuse(404, 'Video bulunamadı.');
    return new Response(request.video ?? film());
  })

  .post('/quote-requests/:id/dismiss', member('quotes.send'), async (c) => {
    const request = requestOf(c);
    await body(c, { reason: oneOf(['busy', 'not_our_work', 'other']) });
    // An offered, won, closed or already dismissed request is refused, so a second dismissal fails
    // here.
    if (stateOf(request) !== 'new') refuse(422, 'Bu talep artık pas geçilemez.');
    request.dismissed = true;
    return data(c, showRequest(c, request));
  })
  .post('/quote-requests/:id/report', member('quotes.view'), async (c) => {
    const request = requestOf(c);
    const { reason } = await body(c, { reason: oneOf(['inappropriate', 'fake', 'other']) });
    // Read before the flag is set, so it tells whether this is the first report. A later report
    // answers false and doesn't hide the request, whatever its reason.
    const reported = !request.reported;
    request.reported = true;
    // What may hurt somebody is taken away at once.
    request.hidden = reported && reason === 'inappropriate';
    return data(c, { reported, hidden: request.hidden });
  })
  .post('/quote-requests/:id/block-customer', member('quotes.send'), (c) => {
    const { id: quote_request_id, business_id } = requestOf(c);
    const { quoteBlocks } = c.var.world;
    // A blocked request normally drops out of shown, and requestOf then refuses it first. This
    // check therefore meets won requests, which stay visible despite a block.
    const isBlocked = own(c, quoteBlocks).some((row) => row.quote_request_id === quote_request_id);
    if (isBlocked) refuse(409, 'Bu müşteriyi zaten engellediniz.');
    quoteBlocks.unshift({ id: nextId(), business_id, quote_request_id, created_at: now() });
    return data(c, {}, 201);
  })
  .post('/quote-requests/:id/no-show', member('quotes.send'), async (c) => {
    const request = requestOf(c);
    await body(c, { note: optional(textUpTo(1_000)) });
    // Comes before the general check, which also fails for a reported no-show but would then blame
    // the appointment time.
    if (request.no_show) refuse(422, 'Müşterinin gelmediğini zaten bildirdiniz.');
    if (!canReportNoShow(c, request)) refuse(422, 'Bu bildirim ancak randevu saatinden sonra yapılabilir.');
    // The customer's two days to object match the 48 hours in the message below; change them
    // together.
    request.no_show = {
      id: nextId(),
      status: 'pending',
      status_label: 'Müşterinin itirazı bekleniyor',
      kind_label: 'Müşteri gelmedi',
      objection_until: inDays(2),
    };
    return c.json({ message: 'Bildiriminiz kaydedildi. Müşteri 48 saat içinde itiraz edebilir.' });
  })
  .post('/quote-requests/:id/strikes/:strike/object', member('quotes.send'), async (c) => {
    const { against_me: strike } = requestOf(c);
    // String(undefined) is "undefined", so an address with that word would match a request without
    // a strike. The second condition catches this and also narrows the type.
    if (String(strike?.id) !== c.req.param('strike') || !strike) refuse(404, 'Kayıt bulunamadı.');
    const { objection } = await body(c, { objection: textUpTo(1_000) });
    // Counted after trimming, so spaces at the ends don't help to reach ten characters. The
    // message repeats the number.
    if (objection.trim().length < SHORTEST_OBJECTION) refuse(422, 'Ne olduğunu en az 10 karakterle anlatın.');
    if (!canObject(strike)) refuse(422, 'Bu kayda artık itiraz edilemez.');
    // Changes the strike on the request itself. With the status no longer 'pending', canObject
    // turns false and a second objection is refused.
    Object.assign(strike, { status: 'objected', status_label: 'İtirazınız inceleniyor' });
    return c.json({ message: 'İtirazınız alındı; yönetici inceleyecek.' });
  });
