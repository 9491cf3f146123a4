import type { PushMessage } from '~/platform/push';
import { onlyText } from '../utils/json';
import { customerRouteForPath } from './customerRouteForPath';
import { notificationTargetRoute } from './notificationTargetRoute';

/** Where a message for vehicle owners leads; none for one to a workshop. */
export function customerPushRoute({ event, path }: PushMessage['data']): string | undefined {
  return onlyText(event)?.startsWith('customer.') ? customerRouteForPath(onlyText(path)) : undefined;
}

/** What a tap on a message opens: always a page that may be opened from outside. */
export const pushRouteFor = (data: PushMessage['data']): string =>
  customerPushRoute(data) ?? notificationTargetRoute(data.route) ?? '/notifications';
