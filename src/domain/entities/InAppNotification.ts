/*
 * Reads one notification and gives its title and body. tryParse keeps the event and its numbers
 * rather than any wording; title and body look the words up from these when they are asked for.
 * The route is worked out once, while parsing, from the mobile part of the target.
 */
import { notificationTargetRoute } from '~/core/push/notificationTargetRoute';
import { isObject, moment, onlyInteger, onlyObject, onlyText, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { type EventNumbers, inAppNotificationBody, inAppNotificationTitle } from './inAppNotificationTexts';

/** Something that the app has to tell the workshop. The words are the app's own, by event and numbers. */
export interface InAppNotification {
  readonly id: string;
  readonly event: string;
  readonly referenceType?: string;
  readonly referenceId?: number;
  readonly params: EventNumbers;
  readonly readAt?: Moment;
  readonly createdAt?: Moment;
  /** The page that it is about. */
  readonly route?: string;
}

/**
 * Keeps the entries that hold an integer and drops the others one by one: {count: 3, name: "x"}
 * becomes {count: 3}. Anything but an object gives an empty record, so params is never undefined.
 */
function wholeNumbers(value: unknown): EventNumbers {
  const numbers = Object.entries(onlyObject(value) ?? {}).map(([name, number]) => [name, onlyInteger(number)]);
  return Object.fromEntries(numbers.filter(([, number]) => number !== undefined));
}

export const InAppNotification = {
  tryParse(json: unknown): InAppNotification | undefined {
    if (!isObject(json)) return undefined;
    const [id, event] = [text(json.id), onlyText(json.event)];
    // Without an event there would be no words to look up, so such an entry is dropped.
    if (!id || !event) return undefined;
    return {
      id,
      event,
      referenceType: onlyText(json.reference_type),
      referenceId: onlyInteger(json.reference_id),
      params: wholeNumbers(json.params),
      readAt: moment(json.read_at),
      createdAt: moment(json.created_at),
      route: notificationTargetRoute(onlyObject(json.target)?.mobile),
    };
  },

  title: ({ event }: InAppNotification): string => inAppNotificationTitle(event),

  body: ({ event, params }: InAppNotification): string => inAppNotificationBody(event, params),
};
