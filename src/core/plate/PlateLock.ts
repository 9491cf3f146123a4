import type { PlateReading } from './PlateReading';

/** The plate that a scan settled on. */
export interface PlateLock {
  readonly reading: PlateReading;
  /** Other plates worth offering. */
  readonly alternatives: readonly PlateReading[];
  /** Positions in the plate at which the votes differed. */
  readonly disputed: ReadonlySet<number>;
  /** How many votes were for another plate. */
  readonly dissent: number;
  /** Whether the votes were clear; false when the plate was taken without waiting for that. */
  readonly voted: boolean;
}

export const PlateLock = {
  /** The positions of the characters to look at twice. */
  suspicious: ({ reading, disputed }: PlateLock): ReadonlySet<number> =>
    new Set([...reading.fixedFrom.keys(), ...disputed]),

  /** From 0 to 1. */
  confidence({ reading, alternatives, disputed, dissent, voted }: PlateLock): number {
    // Whole hundredths, since a sum of fractions would miss the limit it is compared with.
    const doubt =
      15 * reading.fixedFrom.size +
      10 * disputed.size +
      (dissent > 0 ? 10 : 0) +
      (voted ? 0 : 15) +
      (reading.foreign ? 10 : 0) +
      (reading.incomplete ? 40 : 0) +
      (reading.countryDoubt ? 25 : 0) +
      (alternatives.length > 0 ? 25 : 0);
    return Math.max(0, 100 - doubt) / 100;
  },
};
