import type { ParkingZone } from '~/domain/entities/ParkingZone';
import type { VehicleParkingInfo } from '~/domain/entities/VehicleParkingInfo';
import type { VehicleParkingLocation } from '~/domain/entities/VehicleParkingLocation';
import type { CreateOptions } from './CreateOptions';

export interface NewParkingPlace {
  readonly zoneId?: string;
  readonly latitude?: number;
  readonly longitude?: number;
  readonly addressText?: string;
  readonly locationNote?: string;
}

export interface ParkingRepository {
  getZones(): Promise<ParkingZone[]>;
  getVehicleParking(vehicleId: string): Promise<VehicleParkingInfo>;
  markParking(vehicleId: string, place: NewParkingPlace, options?: CreateOptions): Promise<VehicleParkingLocation>;
  /** Notes that the vehicle has left its place. */
  releaseParking(vehicleId: string): Promise<void>;
}
