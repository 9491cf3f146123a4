import { notificationTargetRoute } from '~/core/push/notificationTargetRoute';
import { onlyText } from '~/core/utils/json';
import { customerRouteForPath } from '~/features/customer_app/notifications/customerRouteForPath';
import type { PushMessage } from '~/platform/push';

/** Where a message for vehicle owners leads; none for one to a workshop. */
export function customerPushRoute({ event, path }: PushMessage['data']): string | undefined {
  return onlyText(event)?.startsWith('customer.') ? customerRouteForPath(onlyText(path)) : undefined;
}

/** What a tap on a message opens: always a page that may be opened from outside. */
export const pushRouteFor = (data: PushMessage['data']): string =>
  customerPushRoute(data) ?? notificationTargetRoute(data.route) ?? '/notifications';
