/*
 * Reads the notification feed, marks entries as read, and reads and writes the preferences.
 * Neither marking call returns a feed, so a caller has to fetch again or adjust its own copy.
 */
import type { KnownVersions } from '~/core/data/KnownVersions';
import type { InAppNotificationFeed } from '~/domain/entities/InAppNotificationFeed';
import type { InAppNotificationPreferences } from '~/domain/entities/InAppNotificationPreferences';

export interface InAppNotificationRepository {
  fetchFeed(): Promise<InAppNotificationFeed>;
  markRead(notificationId: string): Promise<void>;
  markAllRead(): Promise<void>;
  fetchPreferences(): Promise<InAppNotificationPreferences>;
  updatePreferences(
    preferences: InAppNotificationPreferences,
    known: KnownVersions<InAppNotificationPreferences>,
  ): Promise<InAppNotificationPreferences>;
}
