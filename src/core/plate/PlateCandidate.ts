import type { PlateReading } from './PlateReading';

/** A plate that may be chosen in place of the one that was read. */
export interface PlateCandidate {
  /** Compact. */
  readonly plate: string;
  readonly display: string;
  readonly foreign: boolean;
  readonly country?: string;
}

/** Why there is a choice: the reading left doubt, or the photo showed several plates. */
export type PlateCandidateReason = 'uncertain' | 'multiplePlates';

export const PlateCandidate = {
  of: ({ plate, display, foreign, country }: PlateReading): PlateCandidate => ({ plate, display, foreign, country }),
};
