import type { InAppNotificationFeed } from '~/domain/entities/InAppNotificationFeed';
import type { InAppNotificationPreferences } from '~/domain/entities/InAppNotificationPreferences';

export interface InAppNotificationRepository {
  fetchFeed(): Promise<InAppNotificationFeed>;
  markRead(notificationId: string): Promise<void>;
  markAllRead(): Promise<void>;
  fetchPreferences(): Promise<InAppNotificationPreferences>;
  /** Without a time there are no quiet hours. */
  updatePreferences(
    mutedEvents: readonly string[],
    quiet: { quietStart?: string; quietEnd?: string },
  ): Promise<InAppNotificationPreferences>;
}
