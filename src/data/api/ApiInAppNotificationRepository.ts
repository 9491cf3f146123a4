import { dataOf } from '~/core/utils/json';
import { InAppNotificationFeed } from '~/domain/entities/InAppNotificationFeed';
import type { InAppNotificationRepository } from '~/domain/repositories/InAppNotificationRepository';
import { ops } from './requests';

export class ApiInAppNotificationRepository implements InAppNotificationRepository {
  async fetchFeed() {
    return InAppNotificationFeed.fromJson(dataOf(await ops.get('/notifications')));
  }
}
