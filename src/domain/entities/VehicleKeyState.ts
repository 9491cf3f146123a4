/*
 * Reads the reply about a vehicle's key, leaving each part to the entity that knows it.
 */
import { isObject, type JsonObject, sentObjects } from '~/core/utils/json';
import { VehicleKeyInfo } from './VehicleKeyInfo';
import { VehicleKeyMovement } from './VehicleKeyMovement';

export interface VehicleKeyState {
  /** None until somebody has noted where the key is. */
  readonly key?: VehicleKeyInfo;
  readonly movements: readonly VehicleKeyMovement[];
}

export const VehicleKeyState = {
  // Where `key` is no object it stays undefined, so it isn't mistaken for the 'received' that
  // `VehicleKeyInfo` assumes.
  fromJson: (json: JsonObject): VehicleKeyState => ({
    key: isObject(json.key) ? VehicleKeyInfo.fromJson(json.key) : undefined,
    movements: sentObjects(json.movements).map(VehicleKeyMovement.fromJson),
  }),
};
