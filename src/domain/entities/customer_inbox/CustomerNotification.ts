import { isTrue, listOf, moment, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** What a vehicle owner was told about an appointment, a service or a review. */
export interface CustomerNotification {
  readonly id: number;
  readonly title: string;
  readonly body?: string;
  /** The page of the web site that it is about. */
  readonly url?: string;
  readonly read: boolean;
  readonly createdAt?: Moment;
}

/** A vehicle owner's inbox, newest first. */
export interface CustomerInbox {
  readonly notifications: readonly CustomerNotification[];
  readonly unreadCount: number;
}

function notification(value: unknown): CustomerNotification | undefined {
  const json = onlyObject(value);
  const id = onlyInteger(json?.id);
  const title = trimmed(json?.title);
  if (!json || id === undefined || !title) return undefined;
  const { body, url, read, created_at } = json;
  return {
    id,
    title,
    body: trimmed(body),
    url: trimmed(url),
    read: isTrue(read),
    createdAt: moment(created_at),
  };
}

export const CustomerInbox = {
  fromJson: (reply: unknown): CustomerInbox => ({
    notifications: listOf(onlyObject(reply)?.data, notification),
    unreadCount: CustomerInbox.unreadCount(reply),
  }),

  unreadCount: (reply: unknown): number => onlyInteger(onlyObject(onlyObject(reply)?.meta)?.unread_count) ?? 0,
};
