import { isObject, type JsonObject } from '~/core/utils/json';
import { sentList } from './sentList';
import { VehicleKeyInfo } from './VehicleKeyInfo';
import { VehicleKeyMovement } from './VehicleKeyMovement';

export interface VehicleKeyState {
  /** None until somebody has noted where the key is. */
  readonly key?: VehicleKeyInfo;
  readonly movements: readonly VehicleKeyMovement[];
}

export const VehicleKeyState = {
  fromJson: (json: JsonObject): VehicleKeyState => ({
    key: isObject(json.key) ? VehicleKeyInfo.fromJson(json.key) : undefined,
    movements: sentList(json.movements).filter(isObject).map(VehicleKeyMovement.fromJson),
  }),
};
