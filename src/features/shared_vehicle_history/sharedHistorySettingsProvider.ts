/*
 * Reads the settings through the business repository; the value given last has all its flags set
 * to false.
 */
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { workshopData } from '~/features/providers/serverData';

export const sharedHistorySettingsProvider = workshopData(
  'sharedHistorySettings',
  businessRepositoryProvider,
  (business) => business.getSharedHistorySettings(),
  { legacyEnabled: false, canRead: false, canEdit: false },
);
