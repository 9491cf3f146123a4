import type { IntakeFrameClassification } from '~/domain/entities/IntakeFrameClassification';
import type { PlatePhotoScan } from '~/features/vehicle_recognition/PlatePhotoScan';
import type { VehicleRecognitionOutcome } from '~/features/vehicle_recognition/VehicleRecognitionFlow';

export interface IntakeFramePrepared {
  /** What the phone itself read on the photo. */
  readonly scan: PlatePhotoScan;
  /** A copy that may leave the phone: whatever could tell whose vehicle it is, or who stands there, is covered. */
  readonly masked: Blob;
  /** What the odometer shows. */
  readonly deviceKm?: number;
}

/** What becomes of the photos of a guided intake. */
export interface IntakeFrameProcessor {
  /** Fails when it is not sure that all is covered that has to be. */
  prepare(photoPath: string, vehicleKind: string): Promise<IntakeFramePrepared>;
  /** Asks the server what the photo shows. */
  classify(masked: Blob, vehicleKind: string): Promise<IntakeFrameClassification>;
  /** Finds out which vehicle it is. */
  recognize(prepared: IntakeFramePrepared, vehicleKind: string): Promise<VehicleRecognitionOutcome>;
  /** Never fails. */
  deleteFile(path: string): Promise<void>;
}
