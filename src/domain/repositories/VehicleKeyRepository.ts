import type { VehicleKeyInfo } from '~/domain/entities/VehicleKeyInfo';
import type { VehicleKeyState } from '~/domain/entities/VehicleKeyState';

export interface KeyMove {
  /** Such as "cabinet". */
  readonly toStatus: string;
  readonly holderText?: string;
  readonly cabinetLocation?: string;
  readonly note?: string;
}

export interface VehicleKeyRepository {
  getKeyState(vehicleId: string): Promise<VehicleKeyState>;
  /** Notes another move than those that the user has `known` before. */
  updateKey(vehicleId: string, move: KeyMove, known?: VehicleKeyState): Promise<VehicleKeyInfo>;
}
