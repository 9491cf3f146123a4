import type { KnownVersions } from '~/core/data/KnownVersions';
import type { IntakeFrameClassification } from '~/domain/entities/IntakeFrameClassification';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { VehicleRecognition } from '~/domain/entities/VehicleRecognition';
import type { CreateOptions } from './CreateOptions';

export interface VehicleListOptions {
  readonly perPage?: number;
  /** Gets the first vehicles of a long list while the others are still being read. */
  readonly begin?: (first: Vehicle[]) => void;
}

export interface VehicleRepository {
  /** With `plate`, those that the server finds for it; an empty one finds them all. */
  getVehicles(plate?: string, options?: VehicleListOptions): Promise<Vehicle[]>;
  /** None on any failure. */
  getVehicle(id: string): Promise<Vehicle | undefined>;
  /** None only when the workshop has no such vehicle. */
  findVehicle(id: string): Promise<Vehicle | undefined>;
  /** The vehicle with exactly this normalised plate. */
  findByPlate(plate: string): Promise<Vehicle | undefined>;
  /** Makes nothing. Fails where the server would refuse this member every new vehicle. */
  checkCreating(): Promise<void>;
  createVehicle(vehicle: Vehicle, options?: CreateOptions): Promise<Vehicle>;
  updateVehicle(vehicle: Vehicle, known: KnownVersions<Vehicle>): Promise<Vehicle>;
  deleteVehicle(id: string): Promise<void>;

  /**
   * What the server makes of a photo on which plate and faces are covered. `hints` are the makes and models that the
   * phone read on it. Fails with a `VehicleRecognitionException`, like the next.
   */
  recognizeVehicle(
    photo: Blob,
    options?: { vehicleKind?: string; hints?: readonly string[] },
  ): Promise<VehicleRecognition>;
  /** Which side of the vehicle a photo of the guided intake shows, with its damage and warning lights. */
  classifyIntakeFrame(frame: Blob, options?: { vehicleKind?: string }): Promise<IntakeFrameClassification>;
}
