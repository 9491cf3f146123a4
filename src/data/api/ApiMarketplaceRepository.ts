import { dataOf, onlyObject } from '~/core/utils/json';
import { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import type { MarketplaceRepository } from '~/domain/repositories/MarketplaceRepository';
import { ops } from './requests';

export class ApiMarketplaceRepository implements MarketplaceRepository {
  async getProfile() {
    const profile = onlyObject(dataOf(await ops.get('/marketplace/profile')));
    return profile && MarketplaceProfile.fromJson(profile);
  }

  getAppointmentRequests() {
    return ops.list('/appointment-requests', AppointmentRequestItem.fromJson);
  }
}
