import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { VehicleKeyInfo } from '~/domain/entities/VehicleKeyInfo';
import { VehicleKeyState } from '~/domain/entities/VehicleKeyState';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { KeyMove, VehicleKeyRepository } from '~/domain/repositories/VehicleKeyRepository';
import { creates } from './acts';
import { api, ops } from './requests';

export class ApiVehicleKeyRepository implements VehicleKeyRepository {
  async getKeyState(vehicleId: string) {
    return VehicleKeyState.fromJson(one(await api.get(path`/vehicles/${vehicleId}/key`)));
  }

  async updateKey(
    vehicleId: string,
    { toStatus, holderText, cabinetLocation, note }: KeyMove,
    { idempotencyKey }: CreateOptions = {},
  ) {
    const move = {
      to_status: toStatus,
      holder_text: holderText || undefined,
      cabinet_location: cabinetLocation || undefined,
      note: note || undefined,
    };
    return VehicleKeyInfo.fromJson(one(await ops.put(path`/vehicles/${vehicleId}/key`, move, creates(idempotencyKey))));
  }
}
