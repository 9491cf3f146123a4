import { controllerProvider, StateController } from '~/core/container';
import { platform } from '~/platform/basics';
import { AppHaptics } from './AppHaptics';
import { AppMotion } from './AppMotion';

/** A choice that outlives the app. It counts at once, whether or not it can be stored. */
export abstract class PreferenceController<T extends string | boolean> extends StateController<T> {
  #chosen = false;

  /** What was stored never overwrites a choice that was made while it was being read. */
  protected async load(stored: Promise<T | undefined>): Promise<void> {
    const value = await stored.catch(() => undefined);
    if (value !== undefined && !this.#chosen) this.state = value;
  }

  protected async choose(key: string, value: T): Promise<void> {
    this.#chosen = true;
    this.state = value;
    await platform.preferences.set(key, value).catch(() => {});
  }
}

const GLOVE_MODE = 'appearance.gloveMode';
const HAPTICS = 'appearance.haptics';
const FORCE_MOTION = 'motion_pref';

export class GloveModeController extends PreferenceController<boolean> {
  constructor() {
    super(false);
    void this.load(platform.preferences.flag(GLOVE_MODE));
  }

  setEnabled(enabled: boolean): Promise<void> {
    return this.choose(GLOVE_MODE, enabled);
  }
}

export class HapticsPrefController extends PreferenceController<boolean> {
  constructor() {
    super(true);
    this.listen((enabled) => {
      AppHaptics.enabled = enabled;
    });
    void this.load(platform.preferences.flag(HAPTICS));
  }

  setEnabled(enabled: boolean): Promise<void> {
    return this.choose(HAPTICS, enabled);
  }
}

export class MotionPrefController extends PreferenceController<boolean> {
  constructor() {
    super(false);
    this.listen((forced) => {
      AppMotion.forceMotion = forced;
    });
    void this.load(platform.preferences.flag(FORCE_MOTION));
  }

  setForceMotion(forced: boolean): Promise<void> {
    return this.choose(FORCE_MOTION, forced);
  }
}

export const gloveModeProvider = controllerProvider(() => new GloveModeController(), { name: 'gloveMode' });
export const hapticsPrefProvider = controllerProvider(() => new HapticsPrefController(), { name: 'hapticsPref' });
export const motionPrefProvider = controllerProvider(() => new MotionPrefController(), { name: 'motionPref' });
