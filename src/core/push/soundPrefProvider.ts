import { controllerProvider } from '../container';
import { SwitchedPreference } from '../data/PreferenceController';

/** Whether messages that arrive while the app is open make a sound. */
export const soundPrefProvider = controllerProvider(
  () => new SwitchedPreference('appearance.foregroundPushSound', true),
  { name: 'soundPref' },
);
