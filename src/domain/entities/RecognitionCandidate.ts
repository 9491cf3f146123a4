import { type JsonObject, trimmed } from '~/core/utils/json';

/** A make and model that a vehicle on a photo may be. */
export interface RecognitionCandidate {
  readonly brand: string;
  readonly model?: string;
}

export const RecognitionCandidate = {
  /** None without a make. */
  fromJson(json: JsonObject): RecognitionCandidate | undefined {
    const brand = trimmed(json.brand);
    return brand ? { brand, model: trimmed(json.model) } : undefined;
  },

  equal: (a: RecognitionCandidate, b: RecognitionCandidate): boolean => a.brand === b.brand && a.model === b.model,
};
