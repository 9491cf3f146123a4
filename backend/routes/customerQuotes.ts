/*
 * Carries a customer's quote request from draft through publishing and offers to a choice, a
 * withdrawal or a reopening. The quote is stored on the customer's side, while the demo workshop
 * works on a separate request that askWorkshop creates and requestFrom finds again. Its offer is
 * read from that request each time and merged with quote.offers. The end of the offer period is
 * not stored either: statusOf works it out from the clock. Routes therefore check the stored
 * status for what may be done, and use the derived one where the deadline matters.
 */
import { businessCategoryLabel } from '../../src/domain/enums/businessCategories.ts';
import { api, body, type Call, data, query, refuse } from '../api.ts';
import { OWN_SLUG } from '../bookingCalendar.ts';
import { anything, flag, id, oneOf, optional, phone, text, texts, textUpTo, upload, wholeBetween } from '../fields.ts';
import { inDays, now } from '../figures.ts';
import { tellWorkshop } from '../inboxes.ts';
import { drawPicture, image } from '../pictures.ts';
import { ratingOf } from '../publicReviews.ts';
import { lose, requestFrom, STANDING, withdraw } from '../quotes.ts';
import type { AppointmentRow } from '../seeds/bookings.ts';
import { type CustomerQuoteRow, motifOf, type ReceivedOffer } from '../seeds/customerQuotes.ts';
import { wordedAnswers } from '../seeds/quoteAnswers.ts';
import { askedBy, type QuoteRequestRow } from '../seeds/quoteRequests.ts';
import { find, nextId, remove, type World } from '../world.ts';
import { settledCustomer } from './customerAccount.ts';

/**
 * An open request in one of these trades reaches the demo workshop; a targeted one reaches it by
 * slug instead.
 */
const OWN_TRADES = ['mekanik', 'oto_elektrik'];
/**
 * Holds for open requests at publishing. Targeted ones need no photo.
 */
const LEAST_PHOTOS = 3;
const MOST_PHOTOS = 6;
/**
 * One minute as a fraction of a day, for inDays: 120 minutes become 120 / 1,440, a twelfth of a
 * day.
 */
const MINUTE = 1 / 1_440;

/** What lately was offered for a job, where enough offers came for saying so. */
const USUAL_PRICES: Record<string, { low: number; high: number }> = {
  mekanik: { low: 1_800, high: 4_200 },
  klima: { low: 1_200, high: 2_400 },
  boyaci: { low: 3_000, high: 6_500 },
};

/** The demo workshop's offers are numbered from here. */
const OWN_OFFERS = 100_000;

/**
 * The labels cover derived states as well: offers_closed and no_offers come from statusOf, while
 * the quote is still stored as open.
 */
const STATUSES: Record<string, string> = {
  draft: 'Taslak',
  open: 'Teklif bekleniyor',
  offers_closed: 'Seçimini bekliyor',
  no_offers: 'Teklif gelmedi',
  accepted: 'Seçildi',
  cancelled: 'Geri çekildi',
};

/**
 * Creating and editing read the same shape, so an edit sends the whole request again. An optional
 * field that is left out is emptied, not kept.
 */
const QUOTE = {
  mode: oneOf(['open', 'targeted']),
  trade_key: text,
  city: text,
  client_token: optional(text),
  district: optional(text),
  plate: optional(textUpTo(20)),
  vehicle_brand: optional(text),
  vehicle_model: optional(text),
  vehicle_year: optional(wholeBetween(1950, 2100)),
  description: textUpTo(2_000),
  contact_phone: optional(phone),
  save_phone_to_account: optional(flag),
  duration_minutes: optional(wholeBetween(1, 10_000)),
  business_slugs: optional(texts),
  trade_details: optional(anything),
};

const mine = (c: Call) => {
  const account = settledCustomer(c);
  return c.var.world.customerQuotes.filter(({ account_id }) => account_id === account.id);
};

const quoteOf = (c: Call): CustomerQuoteRow =>
  mine(c).find((row) => String(row.id) === c.req.param('id')) ??
  refuse(404, 'Talep bulunamadı.', { code: 'not_found' });

/**
 * Gate for everything that changes a request's content: its fields, photos, video and the
 * publishing itself. A published quote does not come back through here, since reopening sets it to
 * open and not to draft.
 */
function draftOf(c: Call): CustomerQuoteRow {
  const quote = quoteOf(c);
  if (quote.status !== 'draft') refuse(409, 'Bu talep yayında; artık değiştirilemez.', { code: 'not_draft' });
  return quote;
}

/** All that workshops offer, the demo workshop's own among them. */
function offersOf(c: Call, quote: CustomerQuoteRow): ReceivedOffer[] {
  const own = requestFrom(c.var.world, quote)?.offer;
  // Without a request, without an offer, or with an offer whose status is not in STANDING, only
  // the stored offers count.
  if (!own || !STANDING.includes(own.status)) return quote.offers;
  const { quoted_amount, quoted_amount_max, parts_included, warranty_days, note } = own;
  // Relies on the demo workshop being listed under OWN_SLUG; without that listing the
  // destructuring throws.
  const { name, district } = c.var.world.listedWorkshops.find(({ slug }) => slug === OWN_SLUG)!;
  const { rating_avg, rating_count } = ratingOf(c.var.world);
  // Adding OWN_OFFERS keeps the demo workshop's ids apart from the others: its offer 7 goes out as
  // 100007, and choose tells them apart by that. The version starts at 1 and rises with each
  // revision, so accepting can notice a changed offer. Optional amounts, warranty and note are
  // left out when empty.
  return [
    {
      id: OWN_OFFERS + own.id,
      quoted_amount,
      ...(quoted_amount_max && { quoted_amount_max }),
      version: own.revised_count + 1,
      parts_included,
      ...(warranty_days && { warranty_days }),
      ...(note && { note }),
      duration: { label: `${own.duration_value} ${own.duration_unit === 'day' ? 'gün' : 'saat'}` },
      business: { name, district, rating_avg: rating_avg ?? 0, review_count: rating_count },
    },
    ...quote.offers,
  ];
}

function statusOf(c: Call, quote: CustomerQuoteRow): string {
  // The two timestamps are compared as they stand, so they must share one format. A quote closing
  // at exactly this moment is over, and one with no closing time never is.
  const isOver = quote.offers_close_at !== null && quote.offers_close_at <= now();
  if (quote.status !== 'open' || !isOver) return quote.status;
  return offersOf(c, quote).length > 0 ? 'offers_closed' : 'no_offers';
}

/**
 * Counts by exact city and trade; the district does not narrow it.
 */
const workshopsOf = (c: Call, city: string, trade: string): number =>
  c.var.world.listedWorkshops.filter((workshop) => workshop.city === city && workshop.categories.includes(trade))
    .length;

/** Whom a request has come to so far. */
function reachOf(c: Call, quote: CustomerQuoteRow) {
  const { mode, business_slugs, city, trade_key } = quote;
  const targets = mode === 'targeted' ? business_slugs.length : workshopsOf(c, city, trade_key);
  const dismissed = Number(requestFrom(c.var.world, quote)?.dismissed ?? false);
  // A stored reach wins over the counted one. Otherwise each offer counts as a view, and so does a
  // dismissal by the demo workshop: two offers and one dismissal make three viewed.
  return quote.reach ?? { targets, viewed: offersOf(c, quote).length + dismissed, dismissed };
}

/** Once the job is done, its customer may say how it went. */
function reviewOf({ appointmentRequests, serviceOrders }: World, request?: QuoteRequestRow) {
  // Follows request, appointment and service order in turn. A link that is absent anywhere on the
  // way ends in null, so no review is offered.
  const appointment = find(appointmentRequests, request?.appointment_id);
  const order = find(serviceOrders, appointment?.service_order_id);
  return order?.status === 'delivered' ? { status: 'open' } : null;
}

function summary(c: Call, quote: CustomerQuoteRow) {
  // The derived status is sent, not the stored one, so an open quote past its deadline shows as
  // offers_closed or no_offers.
  const status = statusOf(c, quote);
  return {
    id: quote.id,
    reference: `T-${quote.id}`,
    status,
    status_label: STATUSES[status],
    trade_label: businessCategoryLabel(quote.trade_key),
    city: quote.city,
    district: quote.district,
    plate_display: quote.plate,
    offer_count: quote.status === 'draft' ? 0 : offersOf(c, quote).length,
    hidden: false,
  };
}

function detail(c: Call, quote: CustomerQuoteRow) {
  const offers = quote.status === 'draft' ? [] : offersOf(c, quote);
  const line = summary(c, quote);
  // Tests the stored status, so a customer can still choose after the offer period has ended.
  const mayChoose = quote.status === 'open' && offers.length > 0;
  // A price range counts by its upper end: 1,800 to 2,500 loses to a fixed 2,400. With no offers
  // this is Infinity, which does no harm because nothing is then compared with it.
  const cheapest = Math.min(...offers.map((offer) => offer.quoted_amount_max ?? offer.quoted_amount));
  const favourite = Math.max(...offers.map((offer) => offer.business.rating_avg));
  // Looked up among the current offers, so accepted is null unless the chosen one is still among
  // them.
  const chosen = offers.find((offer) => offer.id === quote.accepted_offer);
  // The line from summary is extended with the full request. decision_until lies 86,400,000 ms,
  // one day, after closing, and is null where there is no closing time. Photos go out as ids and
  // the video as its size. The can_ flags tell the page which actions to offer; the routes make
  // their own checks.
  return {
    ...line,
    description: quote.description,
    vehicle: quote.vehicle,
    trade_key: quote.trade_key,
    contact_phone: quote.contact_phone,
    mode: quote.mode,
    targets: quote.business_slugs.map((slug) => {
      // A targeted workshop that is no longer listed stays in the list with its slug and no name.
      const name = c.var.world.listedWorkshops.find((workshop) => workshop.slug === slug)?.name;
      return { business: { slug, name } };
    }),
    trade_details: wordedAnswers(quote.trade_values),
    trade_values: quote.trade_values,
    video: quote.video && { size: quote.video.size },
    offers_withdrawn: false,
    duration_minutes: quote.duration_minutes,
    tender_ended: line.status === 'offers_closed' || line.status === 'no_offers',
    schedule: {
      // Only what has to wait has one: a phone whose clock is slow would take "now" for later.
      offers_open_at: null,
      offers_close_at: quote.offers_close_at,
      decision_until: quote.offers_close_at && new Date(Date.parse(quote.offers_close_at) + 86_400_000).toISOString(),
      open_ended: quote.mode === 'targeted',
    },
    photos: quote.photos.map((photo) => ({ id: photo.id })),
    reach: reachOf(c, quote),
    early_select: quote.mode === 'open',
    review: reviewOf(c.var.world, requestFrom(c.var.world, quote)),
    offers: offers.map((offer) => ({
      ...offer,
      selectable: mayChoose,
      // Alone, an offer is the best of nothing.
      best:
        offers.length > 1
          ? [
              (offer.quoted_amount_max ?? offer.quoted_amount) === cheapest && 'price',
              offer.business.rating_avg === favourite && 'rating',
            ].filter(Boolean)
          : [],
    })),
    accepted: chosen
      ? {
          offer_id: chosen.id,
          business: {
            name: chosen.business.name,
            phone: '0212 555 01 01',
            address: `Sanayi Caddesi 12, ${chosen.business.district}`,
          },
          whatsapp: { phone: '905325550101', message: `Merhaba, ${line.reference} numaralı talebim için yazıyorum.` },
        }
      : null,
    selection_reasons: [
      { key: 'price', label: 'Fiyatı uygun' },
      { key: 'near', label: 'Bana yakın' },
      { key: 'reviews', label: 'Yorumları iyi' },
    ],
    price_hint: USUAL_PRICES[quote.trade_key] ?? null,
    can_edit: quote.status === 'draft',
    can_delete: quote.status === 'draft' || quote.status === 'cancelled',
    can_cancel: quote.status === 'open' && line.status !== 'no_offers',
    can_accept: mayChoose,
    can_reopen: quote.status === 'cancelled' || line.status === 'no_offers',
  };
}

async function readQuote(c: Call) {
  const sent = await body(c, QUOTE);
  // Happens as soon as the body is read, before the caller has stored anything.
  if (sent.save_phone_to_account && sent.contact_phone) settledCustomer(c).phone = sent.contact_phone;
  // The token stays outside fields, because callers copy fields onto the quote as a whole.
  // Object() makes sure that trade_values is an object even if a plain value was sent.
  return {
    token: sent.client_token,
    fields: {
      mode: sent.mode,
      trade_key: sent.trade_key,
      city: sent.city,
      district: sent.district ?? null,
      plate: sent.plate ?? null,
      vehicle: {
        brand: sent.vehicle_brand ?? null,
        model: sent.vehicle_model ?? null,
        year: sent.vehicle_year ?? null,
      },
      description: sent.description,
      contact_phone: sent.contact_phone ?? null,
      duration_minutes: sent.duration_minutes ?? null,
      business_slugs: sent.business_slugs ?? [],
      trade_values: Object(sent.trade_details ?? {}) as Record<string, unknown>,
    },
  };
}

/** The demo workshop hears of it where it is meant. */
function askWorkshop(c: Call, quote: CustomerQuoteRow): void {
  const { world } = c.var;
  const isMeant =
    quote.mode === 'targeted' ? quote.business_slugs.includes(OWN_SLUG) : OWN_TRADES.includes(quote.trade_key);
  // At most one request per quote: while requestFrom still finds one, nothing is added and the
  // workshop is not told again.
  if (!isMeant || requestFrom(world, quote)) return;
  const { name, phone } = settledCustomer(c);
  // The phone given for this quote comes first, then the account's, then an empty text. The id
  // follows the spread so that the new one holds.
  const request = { ...askedBy({ name, phone: quote.contact_phone ?? phone ?? '' }, quote), id: nextId() };
  world.quoteRequests.unshift(request);
  tellWorkshop(world, request.business_id, 'quote_request_received', `/quote-requests/${request.id}`);
}

/** An offer that was chosen is an appointment at the time that it named. */
function appointmentFor(c: Call, { customer, plate, description, offer }: QuoteRequestRow): number {
  // The offer must be present, which choose checks before calling. The slot is confirmed at once,
  // as the workshop named the time itself.
  const row: AppointmentRow = {
    id: nextId(),
    business_id: 1,
    account_id: settledCustomer(c).id,
    slug: OWN_SLUG,
    customer_name: customer.name,
    customer_phone: customer.phone,
    plate_display: plate,
    note: description,
    request_type: 'appointment',
    status: 'new',
    slot_at: offer!.slot_at,
    slot_state: 'confirmed',
    confirm_deadline_at: null,
    customer_notify_channel: 'email',
    created_at: now(),
  };
  c.var.world.appointmentRequests.push(row);
  return row.id;
}

/**
 * Closes the quote on the customer's side and settles the demo workshop's request with it. If its
 * own offer was chosen, it gets an appointment and a notice; if another was, its request is lost,
 * even when it had made no offer.
 */
function choose(c: Call, quote: CustomerQuoteRow, offer_id: number): void {
  const { world } = c.var;
  Object.assign(quote, { status: 'accepted', accepted_offer: offer_id });
  const request = requestFrom(world, quote);
  if (request?.offer && offer_id > OWN_OFFERS) {
    request.offer.status = 'accepted';
    // This id is the link that reviewOf later follows to the service order.
    request.appointment_id = appointmentFor(c, request);
    tellWorkshop(world, request.business_id, 'quote_offer_accepted', `/quote-requests/${request.id}`);
  } else if (request) lose(world, request, 'not_selected');
}

/** A vehicle owner asks workshops what a job would cost. */
export const customerQuotes = api()
  .get('/customer-account/quotes', (c) =>
    c.json({ data: mine(c).map((quote) => summary(c, quote)), meta: { quote_center_closed: false } }),
  )
  .get('/customer-account/quotes/reach', (c) => {
    // The route stands before the one with :id, whose pattern would match 'reach' as well.
    settledCustomer(c);
    const { mode, trade_key, city } = query(c, {
      mode: oneOf(['open', 'targeted']),
      trade_key: text,
      city: text,
      district: optional(text),
      talep_turu: optional(text),
    });
    if (mode === 'targeted') return data(c, { min_photos: 0, plate_required: true });
    return data(c, {
      count: workshopsOf(c, city, trade_key),
      radius: 'province',
      duration_options: [60, 120, 720, 1_440].map((minutes) => ({ minutes })),
      duration_minutes: 120,
      night_deferred: false,
      min_photos: LEAST_PHOTOS,
      plate_required: true,
    });
  })
  .get('/customer-account/quotes/:id', (c) => data(c, detail(c, quoteOf(c))))
  .post('/customer-account/quotes', async (c) => {
    const account = settledCustomer(c);
    const { token, fields } = await readQuote(c);
    // A repeated client_token returns the stored quote with 200 instead of creating a second
    // draft, and the fields sent with the repeat are not used. No await follows before the new
    // quote and its token are stored, so two equal requests cannot both get past this.
    const known = token && find(c.var.world.customerQuotes, c.var.world.quoteTokens.get(token));
    if (known) return data(c, detail(c, known as CustomerQuoteRow));
    const quote: CustomerQuoteRow = {
      ...fields,
      id: nextId(),
      account_id: account.id,
      status: 'draft',
      photos: [],
      video: null,
      offers_close_at: null,
      offers: [],
      accepted_offer: null,
    };
    c.var.world.customerQuotes.unshift(quote);
    if (token) c.var.world.quoteTokens.set(token, quote.id);
    return data(c, detail(c, quote), 201);
  })
  .patch('/customer-account/quotes/:id', async (c) => {
    // Arguments are evaluated in order, so a quote that is no draft is refused before the body is
    // read or a phone saved.
    const quote = Object.assign(draftOf(c), (await readQuote(c)).fields);
    return data(c, detail(c, quote));
  })
  .delete('/customer-account/quotes/:id', (c) => {
    const quote = quoteOf(c);
    if (quote.status !== 'draft' && quote.status !== 'cancelled')
      refuse(409, 'Yayındaki talep silinmez; geri çekilir.');
    remove(c.var.world, 'customerQuotes', quote.id);
    return data(c, {});
  })
  .post('/customer-account/quotes/:id/publish', async (c) => {
    const quote = draftOf(c);
    await body(c, { privacy_ack: flag });
    // An open quote with two photos is refused, and one with three goes through.
    const least = quote.mode === 'targeted' ? 0 : LEAST_PHOTOS;
    if (quote.photos.length < least) refuse(422, `En az ${least} fotoğraf ekle.`, { code: 'photos_required' });
    quote.status = 'open';
    // A targeted quote has no closing time and so never runs out by itself. An open one runs for
    // its duration, or for 60 minutes if none was given.
    quote.offers_close_at = quote.mode === 'targeted' ? null : inDays((quote.duration_minutes ?? 60) * MINUTE);
    // Comes after status and closing time are set, because the request is made from the quote as
    // it stands.
    askWorkshop(c, quote);
    return c.json({ message: 'Talebin yayında.' });
  })

  .post('/customer-account/quotes/:id/photos', async (c) => {
    const quote = draftOf(c);
    const { file } = await body(c, { file: upload });
    // Counted after the upload has been read, right before the push, so uploads that overlap
    // cannot exceed the limit. The sixth photo fits and the seventh is refused.
    if (quote.photos.length >= MOST_PHOTOS) refuse(422, `En çok ${MOST_PHOTOS} fotoğraf ekleyebilirsin.`);
    const photo = { id: nextId(), file };
    quote.photos.push(photo);
    return data(c, { id: photo.id }, 201);
  })
  .get('/customer-account/quotes/:id/photos/:photo', (c) => {
    const quote = quoteOf(c);
    const photo = quote.photos.find((row) => String(row.id) === c.req.param('photo'));
    if (!photo) refuse(404, 'Fotoğraf bulunamadı.', { code: 'not_found' });
    // A photo stored without a file gets a drawn picture in its place.
    if (photo.file) return new Response(photo.file);
    const drawing = drawPicture(motifOf(quote), { plate: '', color: 'Beyaz', mileage: 84_200 });
    return image(drawing);
  })
  .delete('/customer-account/quotes/:id/photos/:photo', (c) => {
    const quote = draftOf(c);
    const left = quote.photos.filter((row) => String(row.id) !== c.req.param('photo'));
    // An unchanged length means that no photo had this id.
    if (left.length === quote.photos.length) refuse(404, 'Fotoğraf bulunamadı.', { code: 'not_found' });
    quote.photos = left;
    return data(c, {});
  })
  .post('/customer-account/quotes/:id/video', async (c) => {
    const quote = draftOf(c);
    // A quote holds one video, so a new upload replaces the earlier one.
    quote.video = (await body(c, { file: upload })).file;
    return data(c, {}, 201);
  })
  .delete('/customer-account/quotes/:id/video', (c) => {
    const quote = draftOf(c);
    if (!quote.video) refuse(404, 'Video bulunamadı.', { code: 'not_found' });
    quote.video = null;
    return data(c, {});
  })

  .post('/customer-account/quotes/:id/accept', async (c) => {
    const quote = quoteOf(c);
    const { offer_id, offer_version } = await body(c, {
      offer_id: id,
      offer_version: wholeBetween(0, 1_000),
      reason: optional(text),
    });
    // An offer of the demo workshop that no longer stands is missing from offersOf and is refused
    // here.
    const offer = offersOf(c, quote).find((row) => row.id === offer_id) ?? refuse(404, 'Bu teklif geri çekildi.');
    // Keeps the customer from agreeing to terms he has not seen: after one revision the demo
    // workshop's offer has version 2, and accepting version 1 is refused.
    if (offer.version !== offer_version) refuse(409, 'Teklif değişti. Yeni hâline bakıp tekrar seç.');
    // After a choice the stored status is accepted, so a second choice stops here.
    if (quote.status !== 'open') refuse(409, 'Bu talepte artık seçim yapılamaz.');
    choose(c, quote, offer_id);
    return c.json({ data: detail(c, quote), message: 'Seçimin kaydedildi.' });
  })
  .post('/customer-account/quotes/:id/cancel', (c) => {
    const quote = quoteOf(c);
    // Tested before the general check so that a customer who has already chosen gets the fitting
    // message; drafts and cancelled quotes fall to the next line.
    if (quote.status === 'accepted') refuse(409, 'Seçim yaptığın talep geri çekilemez.');
    if (quote.status !== 'open') refuse(409, 'Bu talep yayında değil.');
    withdraw(c.var.world, quote);
    return c.json({ data: detail(c, quote), message: 'Talebini geri çektin.' });
  })
  .post('/customer-account/quotes/:id/reopen', (c) => {
    const quote = quoteOf(c);
    // Has to be the derived status, because a quote that ran out without offers is still stored as
    // open.
    const standing = statusOf(c, quote);
    if (standing !== 'cancelled' && standing !== 'no_offers') refuse(409, 'Bu talep yeniden açılamaz.');
    Object.assign(quote, { status: 'open', offers_close_at: inDays((quote.duration_minutes ?? 60) * MINUTE) });
    // The old request must go before askWorkshop runs. It would otherwise be found as already
    // present, and the demo workshop would not be asked again.
    c.var.world.quoteRequests = c.var.world.quoteRequests.filter((row) => row.customer_quote_id !== quote.id);
    askWorkshop(c, quote);
    return c.json({ data: detail(c, quote), message: 'Talebin yeniden açıldı.' });
  });
