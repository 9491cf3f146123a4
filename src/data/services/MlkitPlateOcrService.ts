/*
 * Gets one picture from the camera or the gallery through the picker and turns it into a plate
 * scan result. Both public scans take the same private path: pick, read the temporary file, look
 * for plates, delete the file, close the text reader. A camera scan gives undefined both for a
 * cancelled pick and for a picture without a plate, while a gallery scan tells the two apart.
 */
import { PlateScanMode } from '~/core/plate/PlateScanMode';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import { platform } from '~/platform';
import type { PictureLimits } from '~/platform/PictureLimits';
import type { PicturePicker } from '~/platform/picturePicker';
import { MlkitLiveTextReader } from './MlkitLiveTextReader';
import { GalleryScan, type PlateOcrService } from './PlateOcrService';
import { PlateStillReader, StillReading } from './PlateStillReader';

const CAMERA: PictureLimits = { quality: 85, maxWidth: 1920 };
const GALLERY: PictureLimits = { quality: 92, maxWidth: 3000 };

export class MlkitPlateOcrService implements PlateOcrService {
  readonly #picker: Pick<PicturePicker, 'pick'>;

  constructor(picker: Pick<PicturePicker, 'pick'>) {
    this.#picker = picker;
  }

  async scanPhoto(mode: PlateScanMode): Promise<PlateScanResult | undefined> {
    const scan = await this.#scan('camera', CAMERA, mode);
    return scan.result;
  }

  scanGallery(mode: PlateScanMode): Promise<GalleryScan> {
    return this.#scan('gallery', GALLERY, mode);
  }

  async #scan(source: 'camera' | 'gallery', limits: PictureLimits, mode: PlateScanMode): Promise<GalleryScan> {
    // Loads while the user is busy with the picture.
    const reader = new MlkitLiveTextReader();
    try {
      const photo = await this.#picker.pick(source, limits);
      if (!photo) return GalleryScan.cancelled;
      // Deletes the picked file whether reading gave a plate, gave none or threw; the result waits
      // until that is done.
      const result = await readPhoto(reader, photo, mode).finally(() => MlkitPlateOcrService.deleteQuietly(photo));
      return result ? GalleryScan.found(result) : GalleryScan.nothing;
    } finally {
      reader.close();
    }
  }

  /**
   * Swallows a failed deletion, which in `finally` would otherwise take the place of the scan's
   * result.
   */
  static async deleteQuietly(address: string): Promise<void> {
    await platform.temporaryFiles.delete(address).catch(() => {});
  }
}

async function readPhoto(reader: MlkitLiveTextReader, address: string, mode: PlateScanMode) {
  const photo = platform.temporaryFiles.read(address);
  // Ends as `nothing` for the gallery, not as `cancelled`, since a picture was chosen.
  if (!photo) return undefined;
  const reading = await new PlateStillReader(reader).read(photo, PlateScanMode.motorcycle(mode));
  return PlateScanResult.fromFindings(StillReading.findings(reading));
}
