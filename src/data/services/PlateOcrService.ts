import type { PlateScanMode } from '~/core/plate/PlateScanMode';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';

/** What became of a picture from the gallery. */
export interface GalleryScan {
  readonly result?: PlateScanResult;
  /** No picture was chosen. */
  readonly cancelled: boolean;
}

export const GalleryScan = {
  cancelled: { cancelled: true },
  nothing: { cancelled: false },
  found: (result: PlateScanResult): GalleryScan => ({ result, cancelled: false }),
} as const;

/** Reads plates from single pictures. */
export interface PlateOcrService {
  /** Of a picture taken with the phone's camera app; none when none was taken, or it shows no plate. */
  scanPhoto(mode: PlateScanMode): Promise<PlateScanResult | undefined>;
  scanGallery(mode: PlateScanMode): Promise<GalleryScan>;
}
