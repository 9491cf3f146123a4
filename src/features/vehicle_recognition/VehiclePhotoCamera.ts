import { provider } from '~/core/container';
import { PlateFinder } from '~/core/plate/PlateFinder';
import type { PlateFinding } from '~/core/plate/PlateFinding';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { OcrLine } from '~/core/reading/OcrLine';
import type { Rect } from '~/core/utils/Rect';
import { MlkitLiveTextReader } from '~/data/services/MlkitLiveTextReader';
import { PlateImageEnhancer } from '~/data/services/PlateImageEnhancer';
import { PlateStillReader, StillReading } from '~/data/services/PlateStillReader';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import type { PictureLimits } from '~/platform/PictureLimits';
import type { PicturePicker } from '~/platform/picturePicker';
import { type PlatePhotoScan, singleReadPlate } from './PlatePhotoScan';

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
      const { lines, reading } = await readTexts(photo, motorcycle);
      const findings = StillReading.findings(reading);
      const result = PlateScanResult.fromFindings(findings);
      const [faces, isSure] = await Promise.all([
        // Who could read a plate has held the photo the right way up. Any other may lie on its side.
        detector.find(photo, { isUpright: result !== undefined }),
        singleReadPlate(result) === undefined || isReadTwice(reading, photo, motorcycle),
      ]);
      return {
        lines,
        result: result && !isSure ? { ...result, incomplete: true } : result,
        plates: findings.map(({ box }) => box),
        faces,
      };
    } finally {
      detector.close();
    }
  }
}

async function readTexts(photo: Blob, motorcycle: boolean) {
  const reader = new FirstReadRecorder(platform.openTextRecognizer('everything'));
  try {
    const reading = await new PlateStillReader(reader).read(photo, motorcycle);
    return { lines: reader.firstRead ?? [], reading };
  } finally {
    reader.close();
  }
}

/** A single photo has no other frame that could outvote a mistake: enlarged, the plate has to read the same. */
async function isReadTwice({ plain, enhanced }: StillReading, photo: Blob, motorcycle: boolean): Promise<boolean> {
  const [first] = plain;
  if (!first) return false;
  const again = enhanced.length > 0 ? enhanced : await readEnlarged(first.box, photo, motorcycle);
  return again.some(({ reading }) => reading.plate === first.reading.plate);
}

async function readEnlarged(box: Rect, photo: Blob, motorcycle: boolean): Promise<PlateFinding[]> {
  const enlarged = await PlateImageEnhancer.process(photo, [box]).catch(() => undefined);
  if (!enlarged) return [];
  const reader = new MlkitLiveTextReader();
  return reader
    .readFile(enlarged.png)
    .then((lines) => PlateFinder.findAll(lines, motorcycle))
    .finally(() => reader.close());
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
