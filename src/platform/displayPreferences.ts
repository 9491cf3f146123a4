import { controllerProvider } from '~/core/container';
import { AppMotion } from '~/core/theme/AppMotion';
import { AppHaptics } from './AppHaptics';
import { SwitchedPreference } from './PreferenceController';

export class GloveModeController extends SwitchedPreference {
  constructor() {
    super('appearance.gloveMode', false);
  }
}

export class HapticsPrefController extends SwitchedPreference {
  constructor() {
    super('appearance.haptics', true);
    this.listen((enabled) => {
      AppHaptics.enabled = enabled;
    });
  }
}

export class MotionPrefController extends SwitchedPreference {
  constructor() {
    super('motion_pref', false);
    this.listen((forced) => {
      AppMotion.forceMotion = forced;
    });
  }

  setForceMotion(forced: boolean): Promise<void> {
    return this.setEnabled(forced);
  }
}

export const gloveModeProvider = controllerProvider(() => new GloveModeController(), { name: 'gloveMode' });
export const hapticsPrefProvider = controllerProvider(() => new HapticsPrefController(), { name: 'hapticsPref' });
export const motionPrefProvider = controllerProvider(() => new MotionPrefController(), { name: 'motionPref' });
