import { onlyInteger, onlyObject } from '~/core/utils/json';

/** What the app has to tell the workshop. */
export interface InAppNotificationFeed {
  readonly unreadCount: number;
}

export const InAppNotificationFeed = {
  fromJson: (json: unknown): InAppNotificationFeed => ({
    unreadCount: onlyInteger(onlyObject(json)?.unread_count) ?? 0,
  }),
};
