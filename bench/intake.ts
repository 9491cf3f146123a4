import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { DefaultIntakeFrameProcessor } from '~/features/intake_mode/DefaultIntakeFrameProcessor';
import { singleReadPlate } from '~/features/vehicle_recognition/PlatePhotoScan';
import { MlkitVehiclePhotoCamera } from '~/features/vehicle_recognition/VehiclePhotoCamera';
import type { VehicleRecognitionFlow } from '~/features/vehicle_recognition/VehicleRecognitionFlow';
import { platform } from '~/platform';

/** What is measured here never gets as far as the server. */
const newProcessor = () =>
  new DefaultIntakeFrameProcessor(
    new MlkitVehiclePhotoCamera(platform.picturePicker),
    {} as VehicleRepository,
    {} as VehicleRecognitionFlow,
  );

const intake = {
  /** Looks at photographs as "Kabul modu" does, two at a time: how long each takes, and the plate that is taken from it. */
  async lookAt(photos: readonly File[]) {
    const readers = [platform.openTextRecognizer('everything'), platform.openFaceDetector()];
    const processor = newProcessor();
    const waiting = [...photos.entries()];
    const seen: { time: number; plate?: string }[] = [];
    const lookOn = async () => {
      for (let next = waiting.shift(); next; next = waiting.shift()) {
        const [i, photo] = next;
        const path = await platform.temporaryFiles.write(photo);
        const start = performance.now();
        // One on which not all can be covered for certain stays on the phone.
        const prepared = await processor.prepare(path, 'car').catch(() => undefined);
        seen[i] = {
          time: performance.now() - start,
          plate: singleReadPlate(prepared?.scan.result)?.replaceAll(' ', ''),
        };
        await processor.deleteFile(path);
      }
    };
    await Promise.all([lookOn(), lookOn()]);
    for (const reader of readers) reader.close();
    return seen;
  },
};

declare global {
  interface Window {
    intake: typeof intake;
  }
}
window.intake = intake;
