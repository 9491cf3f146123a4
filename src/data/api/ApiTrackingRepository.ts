import { filledText, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { TrackingLink } from '~/domain/entities/TrackingLink';
import type { TrackingRepository } from '~/domain/repositories/TrackingRepository';
import { removes, sets } from './acts';
import { ops } from './requests';

export class ApiTrackingRepository implements TrackingRepository {
  async createTrackingLink(orderId: string) {
    return TrackingLink.fromJson(one(await ops.post(path`/service-orders/${orderId}/tracking-link`, undefined, sets)));
  }

  async revokeTrackingLink(orderId: string) {
    await ops.delete(path`/service-orders/${orderId}/tracking-link`, undefined, removes);
  }

  async updateAvailability(availability: string) {
    const { availability_status } = one(
      await ops.put('/businesses/current/availability', { status: availability }, sets),
    );
    return filledText(availability_status) ?? availability;
  }

  async getAvailability() {
    return undefined;
  }
}
