/*
 * Types shared by the cards that edit notification preferences.
 */
import type { InAppNotificationPreferences } from '~/domain/entities/InAppNotificationPreferences';

/** What of the preferences a member chooses. */
export type PreferenceChanges = Partial<
  Pick<InAppNotificationPreferences, 'effectiveMuted' | 'quietStart' | 'quietEnd'>
>;

export interface PreferenceCardProps {
  preferences: InAppNotificationPreferences;
  saving: boolean;
  /**
   * Takes just the changed fields; the receiver fills in the rest.
   */
  onChanged: (changes: PreferenceChanges) => void;
}
