/** One plate read from lines of text. */
export interface PlateReading {
  /** Compact: "34ABC123". */
  readonly plate: string;
  /** As it is shown: "34 ABC 123"; a foreign plate keeps its own groups. */
  readonly display: string;
  readonly foreign: boolean;
  /** The code in the band of a foreign plate. */
  readonly country?: string;
  /** Characters that were corrected: their position in `plate`, and what had been recognised there. */
  readonly fixedFrom: ReadonlyMap<number, string>;
  /** Which of the lines it was read from, in the order used. */
  readonly lineIndices: readonly number[];
  /** It may be cut off, or run on into further characters. */
  readonly incomplete: boolean;
  /** It may as well be Turkish, or foreign. */
  readonly countryDoubt: boolean;
}
