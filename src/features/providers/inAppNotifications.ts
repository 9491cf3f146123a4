/*
 * Loads the workshop's notification feed and derives the unread count from it. The count awaits
 * the feed's future instead of asking the server itself, so it follows each reload of the feed and
 * fails along with it.
 */
import { futureProvider } from '~/core/container';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { errorType } from '~/core/utils/errors';
import { inAppNotificationRepositoryProvider } from '~/data/providers/inAppNotificationRepositoryProvider';
import { InAppNotificationFeed } from '~/domain/entities/InAppNotificationFeed';
import { workshopData } from './serverData';

export const inAppNotificationsProvider = workshopData(
  'inAppNotifications',
  inAppNotificationRepositoryProvider,
  (notifications) => notifications.fetchFeed(),
  InAppNotificationFeed.fromJson({}),
);

export const unreadNotificationCountProvider = futureProvider(
  async (ref) => {
    try {
      return (await ref.watch(inAppNotificationsProvider.future)).unreadCount;
    } catch (error) {
      CrashReporter.addBreadcrumb({
        message: 'notifications.unread_failed',
        category: 'notifications',
        level: 'warning',
        data: { error: errorType(error) },
      });
      // Thrown on, so that the count shows as failed and not as a false zero.
      throw error;
    }
  },
  { name: 'unreadNotificationCount' },
);
