import type { InAppNotificationFeed } from '~/domain/entities/InAppNotificationFeed';

export interface InAppNotificationRepository {
  fetchFeed(): Promise<InAppNotificationFeed>;
}
