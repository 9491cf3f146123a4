/*
 * Pairs a scan with its photo: the recognised lines decide which texts may stay readable, and the
 * findings go with the photo to VehiclePhotoPreparer. A caller gets either the masked copy or an
 * exception; the photo passed in is not handed back in its place.
 */
import type { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import { leaveTrace } from './leaveTrace';
import { PhotoMaskRefused } from './PhotoMaskRefused';
import type { PlatePhotoScan } from './PlatePhotoScan';
import { VehicleHintExtractor } from './VehicleHintExtractor';
import { VehiclePhotoPreparer } from './VehiclePhotoPreparer';

/** The lines that may be seen on the photo: they say which vehicle it is, not whose. */
export function vehicleKeepTexts(scan: PlatePhotoScan, catalog?: VehicleCatalog, vehicleKind?: string): string[] {
  const terms = VehicleHintExtractor.catalogTerms(catalog, vehicleKind);
  return VehicleHintExtractor.vehicleLines(textsOf(scan), terms);
}

export const textsOf = ({ lines }: PlatePhotoScan): string[] => lines.map(({ text }) => text);

/** A copy of the photo that may leave the phone. */
export async function prepareMaskedPhoto(
  photo: Blob,
  { lines, result, plates, faces }: PlatePhotoScan,
  { keepTexts, motorcycle }: { keepTexts: readonly string[]; motorcycle: boolean },
): Promise<Blob> {
  // Of the recognition result only the fact that there is one goes along, as plateRead.
  const findings = { lines, plates, plateRead: result !== undefined, faces, keepTexts, motorcycle };
  try {
    const masked = await VehiclePhotoPreparer.prepareInBackground(photo, findings);
    if (masked) return masked;
  } catch (error) {
    // Only a refusal to mask becomes 'notMasked'; every other error passes through unchanged.
    if (!(error instanceof PhotoMaskRefused)) throw error;
    leaveTrace('vehicle_recognition.mask_refused', { reason: error.reason });
    throw new VehicleRecognitionException('notMasked');
  }
  // Reached when the preparer finishes without a copy.
  throw new VehicleRecognitionException('unavailable');
}
