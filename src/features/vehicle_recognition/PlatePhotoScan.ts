import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { OcrLine } from '~/core/reading/OcrLine';
import type { Rect } from '~/core/utils/Rect';

/** What the phone read on one photo. All boxes are in pixels of it when it stands upright. */
export interface PlatePhotoScan {
  readonly lines: readonly OcrLine[];
  readonly result?: PlateScanResult;
  /** Where the plates of the result are, also those that only a second look made out. */
  readonly plates: readonly Rect[];
  readonly faces: readonly Rect[];
}

/** The plate on the photo, when there is but one and nothing of it is in doubt. */
export function singleReadPlate(result: PlateScanResult | undefined): string | undefined {
  if (!result || result.incomplete || result.candidates.length > 0) return undefined;
  return result.display || undefined;
}
