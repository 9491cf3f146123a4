/*
 * Gives a workshop its inbox of quote requests and what it can do with them: offer, revise,
 * withdraw, object, report, block and dismiss. Calls go through a client that turns refusals into
 * sentences fit to show. Actions that leave a trace on the request are paired with a check that
 * reads it again through detail and looks for that trace; blocking looks in the list of blocks
 * instead. Offers carry a key from the caller, under which a repetition is recognised.
 */
import { AppClock } from '~/core/utils/AppClock';
import { MessageError } from '~/core/utils/errors';
import { fieldMessage } from '~/core/utils/errorText';
import { dataOf, envelope, integer, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { QuoteCustomerBlock } from '~/domain/entities/quote_center/QuoteCustomerBlock';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { QuoteReportResult } from '~/domain/entities/quote_center/QuoteReportResult';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { QuoteRequestPage } from '~/domain/entities/quote_center/QuoteRequestPage';
import { isAhead } from '~/domain/entities/quote_center/resolveQuoteState';
import { QuoteTab } from '~/domain/enums/QuoteTab';
import type { QuoteListOptions, QuoteRequestRepository } from '~/domain/repositories/QuoteRequestRepository';
import { removes, sets } from './acts';
import { explained, isClientError, ownSentence } from './apiErrors';
import { checkEmpty } from './checkEmpty';
import { creates } from './creates';
import type { Act } from './HttpRequest';
import { api, requests, unlessMissing } from './requests';
import { takes } from './takes';

/**
 * Used when the server gives no usable words of its own.
 */
const REFUSALS = new Map([
  [403, 'Bu işlem için yetkiniz yok.'],
  [404, 'Talep bulunamadı; süresi dolmuş ya da kaldırılmış olabilir.'],
  [409, 'Bu istek başka bir içerikle zaten gönderildi. Ekranı yenileyip tekrar deneyin.'],
]);

/**
 * Candidates stand in order of preference, and the first usable one is shown: with 'Not uzun.' for
 * a field and 'Genel.' as the message, it is 'Not uzun.'. The two cases at the top return a single
 * sentence, so there the server's wording is never shown.
 */
const throwQuoteError = explained(isClientError, ({ code, errors, message }, { status = 0 }) => {
  if (status === 429) return ['Çok fazla deneme yaptınız. Birkaç dakika sonra tekrar deneyin.'];
  if (code === 'quote_center_disabled') return ['Teklif talepleri şu an kullanılamıyor.'];
  const usual = REFUSALS.get(status) ?? 'İstek kabul edilmedi. Bilgileri kontrol edip tekrar deneyin.';
  return [fieldMessage(errors), message, usual];
});

const quotes = requests(throwQuoteError);

export class ApiQuoteRequestRepository implements QuoteRequestRepository {
  async list({ tab = 'newRequests', beforeId, code }: QuoteListOptions = {}) {
    const query = { tab: QuoteTab[tab].wire, before_id: beforeId, code };
    return QuoteRequestPage.parse(await quotes.get('/quote-requests', query));
  }

  async newCount() {
    // A reply without a usable number counts as 0.
    return integer(envelope(await quotes.get('/quote-requests/summary')).new_count) ?? 0;
  }

  async detail(requestId: string) {
    const reply = onlyObject(await quotes.get(path`/quote-requests/${requestId}`));
    const request = QuoteRequestDetail.tryParse(reply?.data);
    // A reply that does not parse is an error, so callers and the checks built on this method
    // never take it for a request without an offer or a strike.
    if (!request) throw new MessageError('Talep yanıtı çözümlenemedi.');
    return request;
  }

  async photoBytes(requestId: string, photoId: string, preview: boolean) {
    const variant = preview ? 'preview' : 'clean';
    const photo = await quotes.getBytes(path`/quote-requests/${requestId}/photos/${photoId}`, { variant });
    if (!photo) throw new MessageError('Fotoğraf alınamadı.');
    return photo;
  }

  async videoBytes(requestId: string) {
    const video = await quotes.getBytes(path`/quote-requests/${requestId}/video`);
    if (!video) throw new MessageError('Video alınamadı.');
    return video;
  }

  async submitOffer(requestId: string, offer: QuoteOfferInput, idempotencyKey: string) {
    const sent = QuoteOfferInput.toJson(offer);
    // The key belongs to the caller: a repetition needs the same key and the same content, since
    // other content under a used key is refused.
    const reply = await quotes.post(path`/quote-requests/${requestId}/offer`, sent, creates(idempotencyKey));
    await checkEmpty(reply, () => this.#isOffered(requestId, offer));
  }

  async reviseOffer(requestId: string, offer: QuoteOfferInput, idempotencyKey: string) {
    const sent = QuoteOfferInput.toJson(offer);
    // Each revision needs a key of its own, different from that of the first offer.
    const reply = await quotes.put(path`/quote-requests/${requestId}/offer`, sent, creates(idempotencyKey));
    await checkEmpty(reply, () => this.#isOffered(requestId, offer));
  }

  async withdrawOffer(requestId: string) {
    const withdraw = this.#step(requestId, ({ myOffer }) => myOffer?.status === 'withdrawn');
    await quotes.delete(path`/quote-requests/${requestId}/offer`, undefined, withdraw);
  }

  async uploadOfferMedia(requestId: string, note: Blob, fileName: string) {
    const form = new FormData();
    form.append('file', note, fileName);
    await quotes.post(path`/quote-requests/${requestId}/offer/media`, form, sets);
  }

  async deleteOfferMedia(requestId: string) {
    await quotes.delete(path`/quote-requests/${requestId}/offer/media`, undefined, removes);
  }

  async objectStrike(requestId: string, strikeId: string, objection: string) {
    // Once canObject is false, either an objection was made or the time for it is over. Only while
    // objectionUntil is still ahead does it prove the former; an hour after that moment the check
    // says no. Without a strike the id is undefined and matches nothing.
    const object = this.#step(requestId, ({ strikes }) => {
      const { id, canObject, objectionUntil } = strikes?.againstMe ?? {};
      // The time for one may also have run out.
      return id === strikeId && !canObject && objectionUntil && isAhead(objectionUntil, AppClock.now());
    });
    const strike = path`/quote-requests/${requestId}/strikes/${strikeId}/object`;
    return ownSentence(await quotes.post(strike, { objection }, object)) ?? 'İtirazınız alındı.';
  }

  async reportNoShow(requestId: string, note?: string) {
    const tell = this.#step(requestId, ({ strikes }) => strikes?.noShow);
    const reply = await quotes.post(path`/quote-requests/${requestId}/no-show`, { note }, tell);
    return ownSentence(reply) ?? 'Bildiriminiz kaydedildi.';
  }

  async blockCustomer(requestId: string) {
    const isBlocked = async () =>
      (await this.customerBlocks()).some(({ quoteRequestId }) => quoteRequestId === requestId);
    await quotes.post(path`/quote-requests/${requestId}/block-customer`, undefined, takes(isBlocked));
  }

  async customerBlocks() {
    return QuoteCustomerBlock.parseList(await quotes.get('/quote-requests/customer-blocks'));
  }

  async unblockCustomer(blockId: string) {
    await quotes.delete(path`/quote-requests/customer-blocks/${blockId}`, undefined, removes);
  }

  async report(requestId: string, reason: string) {
    const find = async () => {
      // Asked through api and not quotes, because throwQuoteError would turn a 404 into a sentence
      // before unlessMissing could recognise it.
      const now = await unlessMissing(requestId, () => api.get(path`/quote-requests/${requestId}`));
      // Until it has been looked into, it may be hidden from everybody.
      const hidden = now === undefined;
      // A request that is gone counts as reported and hidden; one still there has to say itself
      // that it was reported. A hit carries both facts, not just true, because the result of
      // report consists of them.
      return (hidden || QuoteRequestDetail.tryParse(dataOf(now))?.reported) && { reported: true, hidden };
    };
    const reply = await quotes.post(path`/quote-requests/${requestId}/report`, { reason }, takes(find));
    return QuoteReportResult.parse(reply);
  }

  async dismiss(requestId: string, reason: string) {
    const dismiss = this.#step(requestId, ({ dismissed }) => dismissed);
    await quotes.post(path`/quote-requests/${requestId}/dismiss`, { reason }, dismiss);
  }

  /** What the server takes once, and the request shows from then on. */
  #step(requestId: string, isTaken: (request: QuoteRequestDetail) => unknown): Act {
    // The request is read anew at each check, never taken from an earlier answer.
    return takes(async () => isTaken(await this.detail(requestId)));
  }

  async #isOffered(requestId: string, { quotedAmount }: QuoteOfferInput): Promise<boolean> {
    const { myOffer } = await this.detail(requestId);
    // A withdrawn offer does not count even at the same price, nor does an active one at 850 when
    // 900 was sent.
    return myOffer !== undefined && QuoteOffer.isActive(myOffer) && myOffer.quotedAmount === quotedAmount;
  }
}
