import { IstanbulTime } from '~/core/utils/IstanbulTime';
import {
  filledText,
  integer,
  isObject,
  isTrue,
  type JsonObject,
  listOf,
  onlyNumber,
  onlyText,
  onlyWholeNumber,
  trimmed,
} from '~/core/utils/json';
import { RecognitionConfidence } from '~/domain/enums/RecognitionConfidence';
import { RecognitionCandidate } from './RecognitionCandidate';

/** What the server made of the photo of a vehicle. */
export interface VehicleRecognition {
  readonly isVehicle: boolean;
  readonly brand?: string;
  readonly model?: string;
  readonly year?: number;
  readonly yearFrom?: number;
  readonly yearTo?: number;
  readonly color?: string;
  readonly confidence: RecognitionConfidence;
  readonly candidates: readonly RecognitionCandidate[];
  /** Sent along when the vehicle is registered. */
  readonly recognitionId?: string;
}

const OLDEST_YEAR = 1950;
const MOST_CHIPS = 3;

/** A year in which the vehicle may have been built; next year's models are sold already. */
function buildYear(value: unknown): number | undefined {
  const year = integer(onlyNumber(value) ?? trimmed(value));
  const isPossible = year !== undefined && year >= OLDEST_YEAR && year <= IstanbulTime.today().year + 1;
  return isPossible ? year : undefined;
}

function readCandidates(value: unknown): RecognitionCandidate[] {
  const candidates = listOf(value, (each) => (isObject(each) ? RecognitionCandidate.fromJson(each) : undefined));
  return candidates.filter((each, i) => candidates.findIndex((one) => RecognitionCandidate.equal(one, each)) === i);
}

export const VehicleRecognition = {
  fromJson: (json: JsonObject): VehicleRecognition => ({
    isVehicle: isTrue(json.is_vehicle),
    brand: trimmed(json.brand),
    model: trimmed(json.model),
    year: buildYear(json.year),
    yearFrom: buildYear(json.year_from),
    yearTo: buildYear(json.year_to),
    color: trimmed(json.color),
    confidence: RecognitionConfidence.from(json.confidence),
    candidates: readCandidates(json.candidates),
    recognitionId: filledText(onlyWholeNumber(json.recognition_id) ?? onlyText(json.recognition_id)),
  }),

  /** What to offer for choosing; nothing when the server is sure. */
  chipCandidates: ({ confidence, candidates }: VehicleRecognition): readonly RecognitionCandidate[] =>
    confidence === 'high' ? [] : candidates.slice(0, MOST_CHIPS),
};
