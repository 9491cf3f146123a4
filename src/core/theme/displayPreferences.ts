/*
 * Defines the on/off settings for glove mode, haptics and motion. The last two also copy each
 * change into a flag on AppHaptics or AppMotion, which code outside the providers can read.
 */
import { controllerProvider } from '~/core/container';
import { SwitchedPreference } from '~/core/data/PreferenceController';
import { AppHaptics } from './AppHaptics';
import { AppMotion } from './AppMotion';

export const gloveModeProvider = controllerProvider(() => new SwitchedPreference('appearance.gloveMode', false), {
  name: 'gloveMode',
});

export const hapticsPrefProvider = controllerProvider(
  () => {
    const haptics = new SwitchedPreference('appearance.haptics', true);
    haptics.listen((enabled) => {
      AppHaptics.enabled = enabled;
    });
    return haptics;
  },
  { name: 'hapticsPref' },
);

export const motionPrefProvider = controllerProvider(
  () => {
    const motion = new SwitchedPreference('motion_pref', false);
    // While this is on, motion plays even if the phone asks for stillness.
    motion.listen((forced) => {
      AppMotion.forceMotion = forced;
    });
    return motion;
  },
  { name: 'motionPref' },
);
