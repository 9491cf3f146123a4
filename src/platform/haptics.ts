export type HapticImpulse = 'light' | 'medium' | 'heavy' | 'selection';

export interface Haptics {
  play(impulse: HapticImpulse): Promise<void>;
}

const LENGTH_MS: Record<HapticImpulse, number> = { selection: 8, light: 15, medium: 30, heavy: 60 };

export const browserHaptics: Haptics = {
  async play(impulse) {
    navigator.vibrate?.(LENGTH_MS[impulse]);
  },
};
