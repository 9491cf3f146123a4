import type { Vehicle } from '~/domain/entities/Vehicle';

export interface VehicleRepository {
  /** With `plate`, those that the server finds for it; an empty one finds them all. */
  getVehicles(plate?: string, options?: { perPage?: number }): Promise<Vehicle[]>;
  /** None on any failure. */
  getVehicle(id: string): Promise<Vehicle | undefined>;
  /** None only when the workshop has no such vehicle. */
  findVehicle(id: string): Promise<Vehicle | undefined>;
  /** The vehicle with exactly this normalised plate. */
  findByPlate(plate: string): Promise<Vehicle | undefined>;
  createVehicle(vehicle: Vehicle, options?: { idempotencyKey?: string }): Promise<Vehicle>;
  updateVehicle(vehicle: Vehicle): Promise<Vehicle>;
  deleteVehicle(id: string): Promise<void>;
}
