import { provider } from '~/core/container';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { OcrLine } from '~/core/reading/OcrLine';
import { MlkitLiveTextReader } from '~/data/services/MlkitLiveTextReader';
import { PlateStillReader, StillReading } from '~/data/services/PlateStillReader';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import type { PictureLimits } from '~/platform/PictureLimits';
import type { PicturePicker } from '~/platform/picturePicker';
import type { PlatePhotoScan } from './PlatePhotoScan';

const LIMITS: PictureLimits = { quality: 85, maxWidth: 1920 };

/** Takes photos of vehicles, and reads them on the phone. */
export interface VehiclePhotoCamera {
  /** None when the user goes back. Nothing is left of it on the phone. */
  capture(): Promise<Blob | undefined>;
  /** Fails when texts or faces can't be looked for: what was not looked for can't be covered. */
  scan(photo: Blob, options: { motorcycle: boolean }): Promise<PlatePhotoScan>;
}

export class MlkitVehiclePhotoCamera implements VehiclePhotoCamera {
  readonly #picker: PicturePicker;

  constructor(picker: PicturePicker) {
    this.#picker = picker;
  }

  async capture(): Promise<Blob | undefined> {
    // They load while the user is busy with the picture, and stay for a while.
    const scanners = [platform.openTextRecognizer('everything'), platform.openFaceDetector()];
    const address = await this.#picker.pick('camera', LIMITS).finally(() => {
      for (const scanner of scanners) scanner.close();
    });
    if (!address) return undefined;
    return readLocalFile(address).finally(() => platform.temporaryFiles.delete(address).catch(() => {}));
  }

  async scan(photo: Blob, { motorcycle }: { motorcycle: boolean }): Promise<PlatePhotoScan> {
    const detector = platform.openFaceDetector();
    try {
      const faces = detector.find(photo, { isUpright: true });
      const [text] = await Promise.all([readTexts(photo, motorcycle), faces]);
      // Who could read a plate has held the photo the right way up. Any other may lie on its side.
      return { ...text, faces: await (text.result ? faces : detector.find(photo)) };
    } finally {
      detector.close();
    }
  }
}

async function readTexts(photo: Blob, motorcycle: boolean): Promise<Omit<PlatePhotoScan, 'faces'>> {
  const reader = new FirstReadRecorder(platform.openTextRecognizer('everything'));
  try {
    const findings = StillReading.findings(await new PlateStillReader(reader).read(photo, motorcycle));
    return {
      lines: reader.firstRead ?? [],
      result: PlateScanResult.fromFindings(findings),
      plates: findings.map(({ box }) => box),
    };
  } finally {
    reader.close();
  }
}

/** Remembers the lines of the whole photo; after it, the plate reader looks at a part of it only. */
class FirstReadRecorder extends MlkitLiveTextReader {
  firstRead: readonly OcrLine[] | undefined;

  override async readFile(picture: Blob): Promise<OcrLine[]> {
    const lines = await super.readFile(picture);
    this.firstRead ??= lines;
    return lines;
  }
}

export const vehiclePhotoCameraProvider = provider(
  (): VehiclePhotoCamera => new MlkitVehiclePhotoCamera(platform.picturePicker),
  { name: 'vehiclePhotoCamera' },
);
