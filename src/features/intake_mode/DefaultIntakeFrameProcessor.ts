/*
 * Turns a stored intake photo into a masked copy, together with what the phone read on it, and
 * passes that copy on to be classified or recognised. `prepare` has to come first: `classify`
 * takes its masked blob, and `recognize` takes the blob with the scan. The original photo goes to
 * neither of them.
 */
import { provider } from '~/core/container';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { prepareMaskedPhoto, vehicleKeepTexts } from '~/features/vehicle_recognition/prepareMaskedPhoto';
import { type VehiclePhotoCamera, vehiclePhotoCameraProvider } from '~/features/vehicle_recognition/VehiclePhotoCamera';
import {
  type VehicleRecognitionFlow,
  vehicleRecognitionFlowProvider,
} from '~/features/vehicle_recognition/VehicleRecognitionFlow';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import type { IntakeFramePrepared, IntakeFrameProcessor } from './IntakeFrameProcessor';
import { OdometerExtractor } from './OdometerExtractor';

export class DefaultIntakeFrameProcessor implements IntakeFrameProcessor {
  readonly #camera: VehiclePhotoCamera;
  readonly #vehicles: VehicleRepository;
  readonly #recognition: VehicleRecognitionFlow;

  constructor(camera: VehiclePhotoCamera, vehicles: VehicleRepository, recognition: VehicleRecognitionFlow) {
    this.#camera = camera;
    this.#vehicles = vehicles;
    this.#recognition = recognition;
  }

  /**
   * One scan serves three ends: choosing the texts to keep, masking, and finding the kilometres.
   * When reading, scanning or masking rejects, the whole call rejects, so an unmasked photo does
   * not come out in place of the masked one.
   */
  async prepare(photoPath: string, vehicleKind: string): Promise<IntakeFramePrepared> {
    // The effective kind is used within this method; `classify` and `recognize` hand on the kind
    // as they were given it.
    const kind = VehicleCatalog.effectiveKind(vehicleKind);
    const motorcycle = kind === 'motorcycle';
    const photo = await readLocalFile(photoPath);
    const scan = await this.#camera.scan(photo, { motorcycle });
    const keepTexts = vehicleKeepTexts(scan, this.#recognition.catalog, kind);
    const masked = await prepareMaskedPhoto(photo, scan, { keepTexts, motorcycle });
    // The lines were read before masking, so a covered area cannot cost the odometer its digits.
    return { scan, masked, deviceKm: OdometerExtractor.extract(scan.lines) };
  }

  classify(masked: Blob, vehicleKind: string) {
    return this.#vehicles.classifyIntakeFrame(masked, { vehicleKind });
  }

  recognize({ masked, scan }: IntakeFramePrepared, vehicleKind: string) {
    return this.#recognition.recognizeScanned(masked, scan, vehicleKind);
  }

  async deleteFile(path: string): Promise<void> {
    // The rejection is swallowed here, which keeps the interface's promise that deleting does not
    // fail.
    await platform.temporaryFiles.delete(path).catch(() => {});
  }
}

/**
 * Typed as the interface, so that another processor can take its place without touching the
 * readers.
 */
export const intakeFrameProcessorProvider = provider(
  (ref): IntakeFrameProcessor =>
    new DefaultIntakeFrameProcessor(
      ref.watch(vehiclePhotoCameraProvider),
      ref.watch(vehicleRepositoryProvider),
      ref.watch(vehicleRecognitionFlowProvider),
    ),
  { name: 'intakeFrameProcessor' },
);
