import { one, optionalText } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { TrackingLink } from '~/domain/entities/TrackingLink';
import type { TrackingRepository } from '~/domain/repositories/TrackingRepository';
import { ops, repeatable } from './requests';

export class ApiTrackingRepository implements TrackingRepository {
  async createTrackingLink(orderId: string) {
    return TrackingLink.fromJson(
      one(await ops.post(path`/service-orders/${orderId}/tracking-link`, undefined, repeatable)),
    );
  }

  async revokeTrackingLink(orderId: string) {
    await ops.delete(path`/service-orders/${orderId}/tracking-link`);
  }

  async updateAvailability(availability: string) {
    const { availability_status } = one(
      await ops.put('/businesses/current/availability', { status: availability }, repeatable),
    );
    return optionalText(availability_status) ?? availability;
  }

  async getAvailability() {
    return undefined;
  }
}
