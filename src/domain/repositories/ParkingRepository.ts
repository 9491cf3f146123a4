import type { ParkingZone } from '~/domain/entities/ParkingZone';
import type { VehicleParkingInfo } from '~/domain/entities/VehicleParkingInfo';
import type { VehicleParkingLocation } from '~/domain/entities/VehicleParkingLocation';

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
  /** Another place than the one that the user has `known` before. */
  markParking(vehicleId: string, place: NewParkingPlace, known?: VehicleParkingInfo): Promise<VehicleParkingLocation>;
  /** Notes that the vehicle has left the place where the user `seen` it. */
  releaseParking(vehicleId: string, seen: VehicleParkingLocation): Promise<void>;
}
