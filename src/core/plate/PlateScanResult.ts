import { PlateCandidate, type PlateCandidateReason } from './PlateCandidate';
import { PlateConsensus } from './PlateConsensus';
import type { PlateFinding } from './PlateFinding';
import { PlateFormatter } from './PlateFormatter';
import { PlateLock } from './PlateLock';

const MOST_CANDIDATES = 4;
const CONFIDENCE_AMONG_SEVERAL = 0.6;

/** A scanned plate as it leaves the plate reader. */
export interface PlateScanResult {
  readonly display: string;
  readonly foreign: boolean;
  readonly country?: string;
  /** From 0 to 1. */
  readonly confidence: number;
  /** Positions in the compact plate whose characters are in doubt. */
  readonly suspicious: ReadonlySet<number>;
  /** Corrected characters: their position in the compact plate, and what had been recognised there. */
  readonly fixes: ReadonlyMap<number, string>;
  readonly incomplete: boolean;
  readonly countryDoubt: boolean;
  /** Empty when there is nothing to choose. */
  readonly candidates: readonly PlateCandidate[];
  readonly candidateReason: PlateCandidateReason;
}

export const PlateScanResult = {
  /** The compact plate. */
  normalized: (result: PlateScanResult): string => PlateFormatter.normalize(result.display),

  fromLock(lock: PlateLock): PlateScanResult {
    const { reading, alternatives } = lock;
    return {
      display: reading.display,
      foreign: reading.foreign,
      country: reading.country,
      confidence: PlateLock.confidence(lock),
      suspicious: PlateLock.suspicious(lock),
      fixes: reading.fixedFrom,
      incomplete: reading.incomplete,
      countryDoubt: reading.countryDoubt,
      candidates: alternatives.length > 0 ? [reading, ...alternatives].map(PlateCandidate.of) : [],
      candidateReason: 'uncertain',
    };
  },

  /** From the plates of a still picture, the best first. */
  fromFindings(findings: readonly PlateFinding[]): PlateScanResult | undefined {
    const readings = findings.map((finding) => finding.reading);
    if (!readings[0]) return undefined;
    const result = PlateScanResult.fromLock(new PlateConsensus().lockSingle(readings[0]));
    if (readings.length === 1) return result;
    return {
      ...result,
      confidence: Math.min(result.confidence, CONFIDENCE_AMONG_SEVERAL),
      candidates: readings.slice(0, MOST_CANDIDATES).map(PlateCandidate.of),
      candidateReason: 'multiplePlates',
    };
  },
};
