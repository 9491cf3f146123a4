import { list, one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { BusinessReview } from '~/domain/entities/BusinessReview';
import { ReviewInvite } from '~/domain/entities/ReviewInvite';
import { ReviewOpenLink } from '~/domain/entities/ReviewOpenLink';
import type { ReviewRepository } from '~/domain/repositories/ReviewRepository';
import { sets, unlooked } from './acts';
import { api, ops } from './requests';

export class ApiReviewRepository implements ReviewRepository {
  async fetchReviews() {
    return list(await api.get('/reviews')).map(BusinessReview.fromJson);
  }

  async reply(reviewId: string, replyText: string) {
    await ops.post(path`/reviews/${reviewId}/reply`, { reply_text: replyText }, sets);
  }

  async report(reviewId: string, reason: string, details: string) {
    await ops.post(path`/reviews/${reviewId}/report`, { reason, details: details.trim() || undefined }, sets);
  }

  async fetchOpenLink() {
    return ReviewOpenLink.fromJson(one(await ops.get('/reviews/open-link')));
  }

  async rotateOpenLink() {
    return ReviewOpenLink.fromJson(one(await ops.post('/reviews/open-link/rotate', undefined, sets)));
  }

  async createInvite(orderId: string) {
    const order = { service_order_id: parseInteger(orderId) ?? orderId };
    return ReviewInvite.fromJson(one(await ops.post('/reviews/invites', order, unlooked)));
  }
}
