import { MessageError } from '~/core/utils/errors';
import { fieldMessage } from '~/core/utils/errorText';
import { envelope, integer, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { QuoteCustomerBlock } from '~/domain/entities/quote_center/QuoteCustomerBlock';
import { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { QuoteReportResult } from '~/domain/entities/quote_center/QuoteReportResult';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { QuoteRequestPage } from '~/domain/entities/quote_center/QuoteRequestPage';
import { QuoteTab } from '~/domain/enums/QuoteTab';
import type { QuoteListOptions, QuoteRequestRepository } from '~/domain/repositories/QuoteRequestRepository';
import { creates, removes, sets, unlooked } from './acts';
import { explained, isClientError, ownSentence } from './apiErrors';
import { requests } from './requests';

const REFUSALS = new Map([
  [403, 'Bu işlem için yetkiniz yok.'],
  [404, 'Talep bulunamadı; süresi dolmuş ya da kaldırılmış olabilir.'],
  [409, 'Bu istek başka bir içerikle zaten gönderildi. Ekranı yenileyip tekrar deneyin.'],
]);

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
    return integer(envelope(await quotes.get('/quote-requests/summary')).new_count) ?? 0;
  }

  async detail(requestId: string) {
    const reply = onlyObject(await quotes.get(path`/quote-requests/${requestId}`));
    const request = QuoteRequestDetail.tryParse(reply?.data);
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
    await quotes.post(path`/quote-requests/${requestId}/offer`, sent, creates(idempotencyKey));
  }

  async reviseOffer(requestId: string, offer: QuoteOfferInput, idempotencyKey: string) {
    const sent = QuoteOfferInput.toJson(offer);
    await quotes.put(path`/quote-requests/${requestId}/offer`, sent, creates(idempotencyKey));
  }

  async withdrawOffer(requestId: string) {
    await quotes.delete(path`/quote-requests/${requestId}/offer`, undefined, unlooked);
  }

  async uploadOfferMedia(requestId: string, note: Blob, fileName: string) {
    const form = new FormData();
    form.append('file', note, fileName);
    await quotes.post(path`/quote-requests/${requestId}/offer/media`, form, unlooked);
  }

  async deleteOfferMedia(requestId: string) {
    await quotes.delete(path`/quote-requests/${requestId}/offer/media`, undefined, removes);
  }

  async objectStrike(requestId: string, strikeId: string, objection: string) {
    const strike = path`/quote-requests/${requestId}/strikes/${strikeId}/object`;
    return ownSentence(await quotes.post(strike, { objection }, unlooked)) ?? 'İtirazınız alındı.';
  }

  async reportNoShow(requestId: string, note?: string) {
    const reply = await quotes.post(path`/quote-requests/${requestId}/no-show`, { note }, unlooked);
    return ownSentence(reply) ?? 'Bildiriminiz kaydedildi.';
  }

  async blockCustomer(requestId: string) {
    await quotes.post(path`/quote-requests/${requestId}/block-customer`, undefined, unlooked);
  }

  async customerBlocks() {
    return QuoteCustomerBlock.parseList(await quotes.get('/quote-requests/customer-blocks'));
  }

  async unblockCustomer(blockId: string) {
    await quotes.delete(path`/quote-requests/customer-blocks/${blockId}`, undefined, removes);
  }

  async report(requestId: string, reason: string) {
    return QuoteReportResult.parse(await quotes.post(path`/quote-requests/${requestId}/report`, { reason }, sets));
  }

  async dismiss(requestId: string, reason: string) {
    await quotes.post(path`/quote-requests/${requestId}/dismiss`, { reason }, sets);
  }
}
