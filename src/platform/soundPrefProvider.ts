import { controllerProvider } from '~/core/container';
import { SwitchedPreference } from './PreferenceController';

/** Whether messages that arrive while the app is open make a sound. */
export class SoundPrefController extends SwitchedPreference {
  constructor() {
    super('appearance.foregroundPushSound', true);
  }
}

export const soundPrefProvider = controllerProvider(() => new SoundPrefController(), { name: 'soundPref' });
