import { inAppNotificationRepositoryProvider } from '~/data/providers/inAppNotificationRepositoryProvider';
import { InAppNotificationPreferences } from '~/domain/entities/InAppNotificationPreferences';
import { workshopData } from '~/features/providers/serverData';

/** What the member wants to hear of. */
export const inAppNotificationPreferencesProvider = workshopData(
  'inAppNotificationPreferences',
  inAppNotificationRepositoryProvider,
  (notifications) => notifications.fetchPreferences(),
  InAppNotificationPreferences.fromJson({}),
);
