import { one, parseInteger } from '~/core/utils/json';
import { ReviewInvite } from '~/domain/entities/ReviewInvite';
import type { ReviewRepository } from '~/domain/repositories/ReviewRepository';
import { ops } from './requests';

export class ApiReviewRepository implements ReviewRepository {
  async createInvite(orderId: string) {
    const order = { service_order_id: parseInteger(orderId) ?? orderId };
    return ReviewInvite.fromJson(one(await ops.post('/reviews/invites', order)));
  }
}
