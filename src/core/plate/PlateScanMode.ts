/** Whose plates are expected: "any" stands for cars and motorcycles both. */
export type PlateScanMode = 'car' | 'motorcycle' | 'any';

const ASPECT_RATIOS = { car: 3.4, motorcycle: 1.35, any: 2.2 };

export const PlateScanMode = {
  /** From what was asked for, or else from the kinds of vehicles that the business works on. */
  resolve(vehicleKinds: readonly string[], requested?: string): PlateScanMode {
    if (requested === 'motorcycle' || requested === 'car') return requested;
    if (!vehicleKinds.includes('motorcycle')) return 'car';
    return vehicleKinds.includes('car') ? 'any' : 'motorcycle';
  },

  /** Whether plates on two lines are looked for. */
  motorcycle: (mode: PlateScanMode): boolean => mode !== 'car',

  /** Of the aiming guide, width over height. */
  aspectRatio: (mode: PlateScanMode): number => ASPECT_RATIOS[mode],
};
