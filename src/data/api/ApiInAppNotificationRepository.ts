import { dataOf } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { InAppNotificationFeed } from '~/domain/entities/InAppNotificationFeed';
import { InAppNotificationPreferences } from '~/domain/entities/InAppNotificationPreferences';
import type { InAppNotificationRepository } from '~/domain/repositories/InAppNotificationRepository';
import { sets } from './acts';
import { ops } from './requests';

const PREFERENCES = '/notification-preferences';

export class ApiInAppNotificationRepository implements InAppNotificationRepository {
  async fetchFeed() {
    return InAppNotificationFeed.fromJson(dataOf(await ops.get('/notifications')));
  }

  async markRead(notificationId: string) {
    await ops.put(path`/notifications/${notificationId}/read`, undefined, sets);
  }

  async markAllRead() {
    await ops.put('/notifications/read-all', undefined, sets);
  }

  async fetchPreferences() {
    return InAppNotificationPreferences.fromJson(dataOf(await ops.get(PREFERENCES)));
  }

  async updatePreferences(
    mutedEvents: readonly string[],
    { quietStart, quietEnd }: { quietStart?: string; quietEnd?: string },
  ) {
    const preferences = { muted_events: mutedEvents, quiet_start: quietStart ?? null, quiet_end: quietEnd ?? null };
    return InAppNotificationPreferences.fromJson(dataOf(await ops.put(PREFERENCES, preferences, sets)));
  }
}
