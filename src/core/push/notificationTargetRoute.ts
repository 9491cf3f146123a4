import { onlyText } from '../utils/json';
import { isSafePushRoute } from './isSafePushRoute';

/** The page that a message from the server names; none when it may not be opened from outside. */
export function notificationTargetRoute(value: unknown): string | undefined {
  const route = onlyText(value)?.trim() ?? '';
  return isSafePushRoute(route) ? route : undefined;
}
