/*
 * Stores, revises and withdraws the workshop's offer on a quote request, and attaches or removes
 * its voice or video note. A first offer passes through requestToAnswer and checkOpen, while
 * changes start from requestWithOffer, which insists on an active offer that is still in time.
 * POST and PUT then share sentOffer to check the input and write to store it, and the customer is
 * told after the row has changed. The offer lives on request.offer, and a withdrawn one stays
 * there, so its revision count goes on when the workshop offers again.
 */
import { api, body, type Call, can, data, member, once, refuse } from '../api.ts';
import { between, flag, oneOf, optional, type Sent, textUpTo, time, upload, wholeBetween } from '../fields.ts';
import { today } from '../figures.ts';
import { tellOwner } from '../inboxes.ts';
import type { QuoteOfferRow, QuoteRequestRow } from '../seeds/quoteRequests.ts';
import { nextId } from '../world.ts';
import { checkOpen, isActive, isInTime, requestOf, revisionsLeft, showRequest } from './quoteRequests.ts';

const lira = between(1, 99_999_999);

const OFFER = {
  offer_type: oneOf(['fixed', 'range']),
  quoted_amount: lira,
  quoted_amount_max: optional(lira),
  duration_value: wholeBetween(1, 999),
  duration_unit: oneOf(['minute', 'hour', 'day']),
  slot_at: time,
  parts_included: flag,
  warranty_days: optional(wholeBetween(0, 730)),
  note: optional(textUpTo(500)),
  dot_min_year: optional(wholeBetween(2_000, 9_999)),
};

type Offered = Sent<typeof OFFER>;

const MINUTE_MS = 60_000;
/** Half an hour, less what an offer may need to get here. */
const SOONEST_MS = 25 * MINUTE_MS;
const LATEST_MS = 30 * 24 * 60 * MINUTE_MS;

const LARGEST_NOTE = 11 * 1_024 * 1_024;

/**
 * A range needs an upper amount strictly above the lower one: 500 to 500 is refused, and so is a
 * range without an upper amount.
 */
function checkPrice({ price_ask, offer: earlier }: QuoteRequestRow, offer: Offered): void {
  const { offer_type, quoted_amount, quoted_amount_max } = offer;
  if (offer_type === 'range' && !(quoted_amount_max && quoted_amount < quoted_amount_max)) {
    refuse(422, 'Alt tutar üst tutardan küçük olmalı.');
  }
  // The rules below hold for requests with a price_ask. There the price may stay or fall but not
  // rise: after 1,500, an offer of 1,500 passes and 1,501 is refused. A withdrawn offer still
  // counts as the earlier one.
  if (!price_ask) return;
  if (offer_type !== 'fixed') refuse(422, 'Bu talebe tek bir fiyat verin.');
  if (earlier && quoted_amount > earlier.quoted_amount) refuse(422, 'Fiyat yükseltilemez; yalnız indirim yapılabilir.');
}

/**
 * The year is compulsory when dot_commitment is 'required', optional for its other non-empty
 * values, and refused when there is no commitment. The current year itself is accepted.
 */
function checkTyres({ dot_commitment }: QuoteRequestRow, { dot_min_year }: Offered): void {
  if (dot_commitment === 'required' && !dot_min_year) refuse(422, 'Lastiklerin en eski üretim yılını yazın.');
  if (dot_min_year && dot_min_year > today().year) refuse(422, 'Üretim yılı gelecekte olamaz.');
  if (!dot_commitment && dot_min_year) refuse(422, 'Üretim yılı yalnız lastik taleplerinde verilir.');
}

/**
 * Refuses before anything is stored: callers await this as an argument of write, so a refused body
 * leaves the earlier offer as it was.
 */
async function sentOffer(c: Call, request: QuoteRequestRow): Promise<Offered> {
  const offer = await body(c, OFFER);
  // Milliseconds from now to the offered slot, negative for a time in the past, which the lower
  // bound then refuses too.
  const slot = Date.parse(offer.slot_at) - Date.now();
  if (slot < SOONEST_MS || slot > LATEST_MS)
    refuse(422, 'İlk uygun saat 30 dakika ile 30 gün sonrası arasında olmalı.');
  checkPrice(request, offer);
  checkTyres(request, offer);
  return offer;
}

/** For customers with an account. */
function tellCustomer(c: Call, { customer_quote_id }: QuoteRequestRow, title: string): void {
  const quote = c.var.world.customerQuotes.find(({ id }) => id === customer_quote_id);
  const url = `/hesabim/teklifler/${customer_quote_id}`;
  tellOwner(c.var.world, quote?.account_id, { title, body: c.var.member.business.name, url });
}

/** Puts what was sent in the place of the earlier offer, of which only its price and its note are remembered. */
function write(request: QuoteRequestRow, sent: Offered, status: QuoteOfferRow['status']): void {
  // The spread comes first, so the id, status and counters set below it win. After a first offer
  // of 1,000, a second of 900 keeps the id, gets first_amount 1,000 and revised_count 1. A note
  // survives a revision, but not a withdrawal followed by a new offer.
  const { offer: earlier } = request;
  request.offer = {
    ...sent,
    id: earlier?.id ?? nextId(),
    status,
    first_amount: earlier?.first_amount ?? sent.quoted_amount,
    revised_count: earlier ? earlier.revised_count + 1 : 0,
    media: isActive(earlier) ? earlier.media : null,
  };
}

/** For who may send offers: they are made of amounts. */
function requestToAnswer(c: Call): QuoteRequestRow {
  if (!can(c, 'amounts.view')) refuse(403, 'Teklif vermek için tutarları görme yetkisi de gerekir.');
  return requestOf(c);
}

/** The request with an offer that the workshop can still change. */
function requestWithOffer(c: Call) {
  // The returned offer is the very object on request.offer, so handlers that change its status or
  // media change the request too. isActive also narrows the type, which rules out null after the
  // refusal.
  const request = requestToAnswer(c);
  const { offer } = request;
  if (!isActive(offer)) refuse(422, 'Bu talepte değiştirilebilecek bir teklifiniz yok.');
  if (!isInTime(request)) refuse(422, 'Size ayrılan süre doldu; teklifiniz artık değiştirilemez.');
  return { request, offer };
}

/**
 * Decided by the ending of the file's name, in upper or lower case: "note.M4A" is voice,
 * "clip.mov" is video, and other endings are refused.
 */
function kindOf({ name }: File): 'voice' | 'video' {
  if (/\.m4a$/i.test(name)) return 'voice';
  return /\.(mp4|mov)$/i.test(name) ? 'video' : refuse(422, 'Yalnız ses ya da video eklenebilir.');
}

/** The workshop's one offer on a request. */
export const quoteOffers = api()
  .post('/quote-requests/:id/offer', member('quotes.send'), once, async (c) => {
    const request = requestToAnswer(c);
    if (isActive(request.offer)) refuse(422, 'Bu talebe zaten teklif verdiniz; teklifinizi düzenleyebilirsiniz.');
    checkOpen(c, request);
    // Matters after a withdrawal: offering again counts as a revision, so a withdrawn offer with
    // three revisions can't be replaced. A request without an offer has all three left.
    if (revisionsLeft(request.offer) < 1) refuse(422, 'Düzenleme hakkınız doldu; yeniden teklif veremezsiniz.');
    write(request, await sentOffer(c, request), 'submitted');
    tellCustomer(c, request, 'Yeni teklif geldi');
    return data(c, showRequest(c, request), 201);
  })
  .put('/quote-requests/:id/offer', member('quotes.send'), once, async (c) => {
    const { request, offer } = requestWithOffer(c);
    if (revisionsLeft(offer) < 1) refuse(422, 'Düzenleme hakkınız doldu.');
    write(request, await sentOffer(c, request), 'revised');
    tellCustomer(c, request, 'Teklif güncellendi');
    return data(c, showRequest(c, request));
  })
  .delete('/quote-requests/:id/offer', member('quotes.send'), (c) => {
    const { request, offer } = requestWithOffer(c);
    // The row is kept, not cleared: write needs its id, first_amount and revised_count if the
    // workshop offers again.
    offer.status = 'withdrawn';
    tellCustomer(c, request, 'Teklif geri çekildi');
    return data(c, showRequest(c, request));
  })
  .post('/quote-requests/:id/offer/media', member('quotes.send'), async (c) => {
    const { request, offer } = requestWithOffer(c);
    const { file } = await body(c, { file: upload });
    if (file.size > LARGEST_NOTE) refuse(422, 'Not en fazla 11 MB olabilir.');
    const kind = kindOf(file);
    // Replaces an earlier note, if there is one. revised_count is left alone, so changing the note
    // uses up no revision.
    offer.media = { kind, mime: kind === 'voice' ? 'audio/mp4' : 'video/mp4', duration_ms: null };
    return data(c, showRequest(c, request), 201);
  })
  .delete('/quote-requests/:id/offer/media', member('quotes.send'), (c) => {
    const { request, offer } = requestWithOffer(c);
    if (!offer.media) refuse(404, 'Teklifinizde not yok.');
    offer.media = null;
    return data(c, showRequest(c, request));
  });
