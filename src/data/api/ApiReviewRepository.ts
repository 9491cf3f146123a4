/*
 * Reads a business's reviews, answers and reports them, and obtains open links and invites.
 * Replying and reporting each bring a check that fetches the reviews again and looks for the
 * effect on the one with the given id. Links and invites have no such check; they are parsed
 * straight from the reply.
 */
import { one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { BusinessReview } from '~/domain/entities/BusinessReview';
import { ReviewInvite } from '~/domain/entities/ReviewInvite';
import { ReviewOpenLink } from '~/domain/entities/ReviewOpenLink';
import type { ReviewRepository } from '~/domain/repositories/ReviewRepository';
import { asks, sets } from './acts';
import { checkEmpty } from './checkEmpty';
import { readList } from './readList';
import { api, ops } from './requests';
import { takes } from './takes';

export class ApiReviewRepository implements ReviewRepository {
  async fetchReviews() {
    return readList(await api.get('/reviews'), BusinessReview.fromJson);
  }

  async reply(reviewId: string, replyText: string) {
    // The stored text has to equal the one sent, so a different reply under the same review does
    // not pass for this one.
    const isThere = async () =>
      (await this.fetchReviews()).some((review) => review.id === reviewId && review.replyText === replyText);
    await checkEmpty(await ops.post(path`/reviews/${reviewId}/reply`, { reply_text: replyText }, sets), isThere);
  }

  async report(reviewId: string, reason: string, details: string) {
    // Goes by the flag alone; reason and details are not compared.
    const isReported = async () =>
      (await this.fetchReviews()).some(({ id, reportedByBusiness }) => id === reviewId && reportedByBusiness);
    // Details made of blanks trim to '' and are then left out of the body.
    const report = { reason, details: details.trim() || undefined };
    await ops.post(path`/reviews/${reviewId}/report`, report, takes(isReported));
  }

  async fetchOpenLink() {
    return ReviewOpenLink.fromJson(one(await ops.get('/reviews/open-link')));
  }

  async rotateOpenLink() {
    return ReviewOpenLink.fromJson(one(await ops.post('/reviews/open-link/rotate', undefined, asks)));
  }

  async createInvite(orderId: string) {
    // An id that parses as an integer is sent as a number, '12' as 12; any other goes out
    // unchanged.
    const order = { service_order_id: parseInteger(orderId) ?? orderId };
    return ReviewInvite.fromJson(one(await ops.post('/reviews/invites', order, asks)));
  }
}
