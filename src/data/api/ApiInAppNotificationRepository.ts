/*
 * Reads the notification feed, marks notifications as read and keeps the notification preferences.
 * Marking sends no body and returns nothing, so a caller that wants the new state has to fetch the
 * feed again. Preferences are not simply overwritten: the edit goes through `editRecord` together
 * with the versions the caller knows.
 */
import type { KnownVersions } from '~/core/data/KnownVersions';
import { dataObject, dataOf } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { InAppNotificationFeed } from '~/domain/entities/InAppNotificationFeed';
import { InAppNotificationPreferences } from '~/domain/entities/InAppNotificationPreferences';
import type { InAppNotificationRepository } from '~/domain/repositories/InAppNotificationRepository';
import { edits, sets } from './acts';
import { editRecord } from './editRecord';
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
    preferences: InAppNotificationPreferences,
    known: KnownVersions<InAppNotificationPreferences>,
  ) {
    const reply = await editRecord({
      of: InAppNotificationPreferences,
      known,
      edited: preferences,
      // The read yields the raw object, not the parsed preferences, and uses the same address as
      // the write.
      read: async () => dataObject(await ops.get(PREFERENCES)),
      write: (body) => ops.put(PREFERENCES, body, edits),
    });
    // The result is parsed from what `editRecord` returns, so it may differ from the `preferences`
    // passed in.
    return InAppNotificationPreferences.fromJson(dataOf(reply));
  }
}
