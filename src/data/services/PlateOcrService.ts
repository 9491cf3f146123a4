// Placeholder so that the app builds while the recognizer's author finishes. To be replaced whole.
import type { PlateScanMode } from '~/core/plate/PlateScanMode';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';

export interface GalleryScan {
  readonly result?: PlateScanResult;
  readonly cancelled: boolean;
}

export interface PlateOcrService {
  scanPhoto(mode: PlateScanMode): Promise<PlateScanResult | undefined>;
  scanGallery(mode: PlateScanMode): Promise<GalleryScan>;
}
