/*
 * Reads the list of notifications together with the unread count, which is the server's own number
 * and isn't counted from the items; without one it is 0.
 */
import { listOf, onlyInteger, onlyObject } from '~/core/utils/json';
import { InAppNotification } from './InAppNotification';

/** What the app has to tell the workshop. */
export interface InAppNotificationFeed {
  readonly items: readonly InAppNotification[];
  readonly unreadCount: number;
}

export const InAppNotificationFeed = {
  fromJson(json: unknown): InAppNotificationFeed {
    const feed = onlyObject(json);
    return {
      items: listOf(feed?.notifications, InAppNotification.tryParse),
      unreadCount: onlyInteger(feed?.unread_count) ?? 0,
    };
  },
};
