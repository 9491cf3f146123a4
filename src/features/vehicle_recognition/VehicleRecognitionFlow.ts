import { provider } from '~/core/container';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { isConnectionError } from '~/core/network/HttpError';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import { errorType } from '~/core/utils/errors';
import { debugLog } from '~/core/utils/log';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import type { VehicleRecognition } from '~/domain/entities/VehicleRecognition';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { vehicleCatalogProvider } from '~/features/vehicle_catalog/vehicleCatalogProvider';
import { leaveTrace } from './leaveTrace';
import { type PlatePhotoScan, singleReadPlate } from './PlatePhotoScan';
import { prepareMaskedPhoto, textsOf, vehicleKeepTexts } from './prepareMaskedPhoto';
import { VehicleHintExtractor } from './VehicleHintExtractor';
import { type VehiclePhotoCamera, vehiclePhotoCameraProvider } from './VehiclePhotoCamera';

/** Which vehicle a photo shows: one of the workshop's own, or what the server made of it. */
export type VehicleRecognitionOutcome = { readonly plateScan?: PlateScanResult } & (
  | { readonly knownVehicle: Vehicle; readonly recognition?: undefined }
  | { readonly recognition: VehicleRecognition; readonly knownVehicle?: undefined }
);

type Stage = 'capture' | 'scan' | 'prepare' | 'upload';

interface Surroundings {
  readonly camera: VehiclePhotoCamera;
  readonly vehicles: VehicleRepository;
  readonly businessId: () => string | undefined;
  readonly catalog: () => VehicleCatalog | undefined;
}

/**
 * Finds out on a photo which vehicle stands there. Whoever starts it has asked whether photos may be sent. None leaves
 * the phone unless all that tells whose vehicle it is was covered, nor any at all when the workshop knows the vehicle.
 */
export class VehicleRecognitionFlow {
  readonly #around: Surroundings;

  constructor(around: Surroundings) {
    this.#around = around;
  }

  /** What is known of makes and models by now. */
  get catalog(): VehicleCatalog | undefined {
    return this.#around.catalog();
  }

  /** Takes the photo too; none when the user goes back. Fails with a `VehicleRecognitionException`. */
  async run(vehicleKind?: string): Promise<VehicleRecognitionOutcome | undefined> {
    const { camera } = this.#around;
    const kind = VehicleCatalog.effectiveKind(vehicleKind);
    const motorcycle = kind === 'motorcycle';
    const photo = await during('capture', () => camera.capture());
    if (!photo) return undefined;
    const scan = await during('scan', () => camera.scan(photo, { motorcycle }));
    const known = await this.#knownVehicle(scan, { kind });
    if (known) return known;
    const masked = await during('prepare', () =>
      prepareMaskedPhoto(photo, scan, { keepTexts: vehicleKeepTexts(scan, this.catalog, kind), motorcycle }),
    );
    return during('upload', () => this.#recognize(masked, scan, kind, { face_count: String(scan.faces.length) }));
  }

  /** For a photo of the guided intake: it was read before, and all is covered on it. */
  async recognizeScanned(masked: Blob, scan: PlatePhotoScan, vehicleKind?: string): Promise<VehicleRecognitionOutcome> {
    const kind = VehicleCatalog.effectiveKind(vehicleKind);
    const source = { source: 'intake_mode' };
    const known = await this.#knownVehicle(scan, { kind, ...source });
    return known ?? during('upload', () => this.#recognize(masked, scan, kind, source), source);
  }

  async #recognize(
    masked: Blob,
    scan: PlatePhotoScan,
    vehicleKind: string,
    trace: Readonly<Record<string, string>>,
  ): Promise<VehicleRecognitionOutcome> {
    const terms = VehicleHintExtractor.catalogTerms(this.catalog, vehicleKind);
    const hints = VehicleHintExtractor.extract(textsOf(scan), terms);
    const recognition = await this.#around.vehicles.recognizeVehicle(masked, { vehicleKind, hints });
    leaveTrace('vehicle_recognition.done', {
      confidence: recognition.confidence,
      is_vehicle: String(recognition.isVehicle),
      plate_found: String(scan.result !== undefined),
      hint_count: String(hints.length),
      ...trace,
    });
    return { plateScan: scan.result, recognition };
  }

  /** The workshop's own vehicle, when its plate is beyond doubt and its record says what it is. */
  async #knownVehicle(
    { result }: PlatePhotoScan,
    trace: Readonly<Record<string, string>>,
  ): Promise<VehicleRecognitionOutcome | undefined> {
    const plate = PlateFormatter.normalize(singleReadPlate(result) ?? '');
    if (!this.#around.businessId() || !PlateFormatter.isPlausible(plate)) return undefined;
    try {
      const knownVehicle = await this.#around.vehicles.findByPlate(plate);
      if (!knownVehicle?.brand.trim() || !knownVehicle.model.trim()) return undefined;
      leaveTrace('vehicle_recognition.known_plate', trace);
      return { plateScan: result, knownVehicle };
    } catch (error) {
      const reason = isConnectionError(error) ? 'offline' : errorType(error);
      leaveTrace('vehicle_recognition.lookup_failed', { reason });
      return undefined;
    }
  }
}

/** One step of the way; however it fails, the user is told in the same words. */
async function during<T>(
  stage: Stage,
  step: () => Promise<T>,
  trace: Readonly<Record<string, string>> = {},
): Promise<T> {
  try {
    return await step();
  } catch (error) {
    const failure = isConnectionError(error) ? new VehicleRecognitionException('offline') : error;
    if (failure instanceof VehicleRecognitionException) {
      leaveTrace('vehicle_recognition.failed', { stage, reason: failure.failure, ...trace });
      throw failure;
    }
    const type = errorType(error);
    debugLog(`[VehicleRecognition] ${stage}: ${type}`);
    const tags = { channel: 'integration', stage, error: type };
    CrashReporter.captureMessage('vehicle_recognition.unexpected', { tags });
    throw new VehicleRecognitionException('unavailable');
  }
}

export const vehicleRecognitionFlowProvider = provider(
  (ref) =>
    new VehicleRecognitionFlow({
      camera: ref.watch(vehiclePhotoCameraProvider),
      vehicles: ref.watch(vehicleRepositoryProvider),
      businessId: () => ref.container.read(currentBusinessProvider)?.id,
      catalog: () => ref.container.read(vehicleCatalogProvider).value,
    }),
  { name: 'vehicleRecognitionFlow' },
);
