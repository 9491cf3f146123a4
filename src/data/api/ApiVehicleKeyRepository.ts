import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { VehicleKeyInfo } from '~/domain/entities/VehicleKeyInfo';
import { VehicleKeyState } from '~/domain/entities/VehicleKeyState';
import type { KeyMove, VehicleKeyRepository } from '~/domain/repositories/VehicleKeyRepository';
import { api, ops } from './requests';
import { makes } from './takes';

export class ApiVehicleKeyRepository implements VehicleKeyRepository {
  async getKeyState(vehicleId: string) {
    return VehicleKeyState.fromJson(one(await api.get(path`/vehicles/${vehicleId}/key`)));
  }

  async updateKey(
    vehicleId: string,
    { toStatus, holderText, cabinetLocation, note }: KeyMove,
    known?: VehicleKeyState,
  ) {
    const move = {
      to_status: toStatus,
      holder_text: holderText || undefined,
      cabinet_location: cabinetLocation || undefined,
      note: note || undefined,
    };
    const address = path`/vehicles/${vehicleId}/key`;
    const find = async () => {
      const now = one(await api.get(address));
      const { key, movements } = VehicleKeyState.fromJson(now);
      const before = known?.movements.map(({ changedAt }) => String(changedAt));
      const hasMoved = before && movements.some(({ changedAt }) => !before.includes(String(changedAt)));
      const isThere = key?.currentStatus === toStatus && (key.currentHolderText ?? '') === (holderText ?? '');
      return hasMoved && isThere && now.key;
    };
    return VehicleKeyInfo.fromJson(one(await ops.put(address, move, makes(find))));
  }
}
