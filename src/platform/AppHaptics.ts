import { platform } from '~/platform/basics';
import type { HapticImpulse } from '~/platform/haptics';

async function play(impulse: HapticImpulse): Promise<void> {
  if (AppHaptics.enabled) await platform.haptics.play(impulse);
}

/** What the hand feels when gloves and noise hide the rest. */
export const AppHaptics = {
  /** The user's choice, kept by the display preferences. */
  enabled: true,

  success: () => play('light'),
  confirm: () => play('medium'),
  error: () => play('heavy'),
  selection: () => play('selection'),
};
