import type { VehicleKeyInfo } from '~/domain/entities/VehicleKeyInfo';
import type { VehicleKeyState } from '~/domain/entities/VehicleKeyState';
import type { CreateOptions } from './CreateOptions';

export interface KeyMove {
  /** Such as "cabinet". */
  readonly toStatus: string;
  readonly holderText?: string;
  readonly cabinetLocation?: string;
  readonly note?: string;
}

export interface VehicleKeyRepository {
  getKeyState(vehicleId: string): Promise<VehicleKeyState>;
  updateKey(vehicleId: string, move: KeyMove, options?: CreateOptions): Promise<VehicleKeyInfo>;
}
