/*
 * Lets a customer draft, publish, follow and settle a request for quotes, with the customer's
 * token on every call. Replies are unwrapped and parsed here, so callers get entities, ids or a
 * sentence to show. Where success can be seen on the request itself, as after publishing or
 * accepting, the write is given a check that reads the request again; the other writes carry a
 * plain act for setting or removing.
 */
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { isTrue, listOf, onlyInteger, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { QuoteDraftInput } from '~/domain/entities/customer_quotes/QuoteDraftInput';
import type { QuoteOffer } from '~/domain/entities/customer_quotes/QuoteOffer';
import { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import { QuoteSummary } from '~/domain/entities/customer_quotes/QuoteSummary';
import type { QuoteRepository, ReachQuery } from '~/domain/repositories/QuoteRepository';
import { removes, sets } from './acts';
import {
  bearer,
  customerApi,
  customerFile,
  expected,
  isNewTo,
  messageIn,
  replyAmong,
  replyData,
  takesBy,
} from './customerRequests';

const detailOf = (reply: unknown) => expected(QuoteDetail.fromJson(replyData(reply)));

/**
 * For the changes that return the new state along with a sentence; the fallback is used where the
 * reply brings no message.
 */
const told = (reply: unknown, fallback: string) => ({
  value: detailOf(reply),
  message: messageIn(reply, fallback),
});

const fileForm = (file: File) => {
  const form = new FormData();
  form.append('file', file, file.name);
  return form;
};

/**
 * Gives the raw reply, since the check for a new photograph and the one in step need more than the
 * parsed detail.
 */
const quote = (token: string, id: number) => customerApi.get(path`/quotes/${id}`, undefined, bearer(token));

/** Changes a request in a way that makes it `isDone`. */
const step = (token: string, id: number, isDone: (quote: QuoteDetail) => boolean) =>
  takesBy(token, async (asking) => {
    const now = await quote(asking, id);
    // A hit is the whole reply and not just true. It has the shape that detailOf reads, so accept,
    // cancel and reopen can parse it like an answer to their own post.
    return isDone(detailOf(now)) && now;
  });

export class ApiQuoteRepository implements QuoteRepository {
  async list(token: string) {
    try {
      const reply = await customerApi.get('/quotes', undefined, bearer(token));
      // The list lies in the reply's data, but the closed flag lies beside it in meta, so that one
      // is read from the whole reply.
      return {
        quotes: listOf(replyData(reply), QuoteSummary.fromJson),
        closed: isTrue(onlyObject(onlyObject(reply)?.meta)?.quote_center_closed),
      };
    } catch (error) {
      // No such service is told by the code or by a plain 404, and gives undefined, which differs
      // from an empty list. Everything else is thrown on.
      const isOff =
        error instanceof CustomerApiException && (error.code === 'quote_center_disabled' || error.statusCode === 404);
      if (isOff) return undefined;
      throw error;
    }
  }

  async detail(token: string, id: number) {
    return detailOf(await quote(token, id));
  }

  async reach(token: string, { tradeKey, city, district, talepTuru, targeted }: ReachQuery) {
    const query = { mode: targeted ? 'targeted' : 'open', trade_key: tradeKey, city, district, talep_turu: talepTuru };
    return QuoteReach.fromJson(replyData(await customerApi.get('/quotes/reach', query, bearer(token))));
  }

  async createDraft(token: string, input: QuoteDraftInput) {
    // The server knows a repetition by the form's token.
    return detailOf(await customerApi.post('/quotes', QuoteDraftInput.toJson(input), bearer(token, sets)));
  }

  async updateDraft(token: string, id: number, input: QuoteDraftInput) {
    // Unlike a new draft, an update names emptied fields as null; a field left out would not tell
    // the server to empty it.
    return detailOf(
      await customerApi.patch(path`/quotes/${id}`, QuoteDraftInput.toUpdateJson(input), bearer(token, sets)),
    );
  }

  async deleteDraft(token: string, id: number) {
    await customerApi.delete(path`/quotes/${id}`, undefined, bearer(token, removes));
  }

  async publish(token: string, id: number) {
    // Anything but a draft counts as published, so a request that has since moved past 'open' does
    // too.
    const act = step(token, id, ({ summary }) => summary.status !== 'draft');
    const reply = await customerApi.post(path`/quotes/${id}/publish`, { privacy_ack: true }, act);
    return messageIn(reply, 'Talebin yayında.');
  }

  async uploadPhoto(token: string, id: number, photo: File, known: () => readonly number[] = () => []) {
    // An uploaded photograph is recognised by an id that is not among the known ones. Those are
    // asked for when the check runs, not when the upload starts.
    const act = takesBy(token, async (asking) =>
      replyAmong(onlyObject(replyData(await quote(asking, id)))?.photos, isNewTo(known())),
    );
    const reply = await customerApi.post(path`/quotes/${id}/photos`, fileForm(photo), act);
    return expected(onlyInteger(onlyObject(replyData(reply))?.id));
  }

  async deletePhoto(token: string, id: number, photoId: number) {
    await customerApi.delete(path`/quotes/${id}/photos/${photoId}`, undefined, bearer(token, removes));
  }

  photo(token: string, id: number, photoId: number) {
    return customerFile(path`/quotes/${id}/photos/${photoId}`, token);
  }

  async uploadVideo(token: string, id: number, video: File) {
    await customerApi.post(path`/quotes/${id}/video`, fileForm(video), bearer(token, sets));
  }

  async deleteVideo(token: string, id: number) {
    await customerApi.delete(path`/quotes/${id}/video`, undefined, bearer(token, removes));
  }

  async accept(token: string, id: number, offer: QuoteOffer, reason?: string) {
    // The version says which state of the offer the customer saw; if it has changed since, the
    // server answers 409.
    const choice = { offer_id: offer.id, offer_version: offer.version, reason };
    // It has to be this very offer: a request settled on another one is no success.
    const act = step(token, id, ({ accepted }) => accepted?.offerId === offer.id);
    return told(await customerApi.post(path`/quotes/${id}/accept`, choice, act), 'Seçimin kaydedildi.');
  }

  async cancel(token: string, id: number) {
    const act = step(token, id, ({ summary }) => summary.status === 'cancelled');
    return told(await customerApi.post(path`/quotes/${id}/cancel`, undefined, act), 'Talebini geri çektin.');
  }

  async reopen(token: string, id: number) {
    // Here the status must be exactly 'open', whereas publish is content with any that is not
    // 'draft'.
    const act = step(token, id, ({ summary }) => summary.status === 'open');
    return told(await customerApi.post(path`/quotes/${id}/reopen`, undefined, act), 'Talebin yeniden açıldı.');
  }
}
