/*
 * Reads where a vehicle is parked and where it has been, both through
 * `VehicleParkingLocation.fromJson`.
 */
import { isObject, type JsonObject, sentObjects } from '~/core/utils/json';
import { VehicleParkingLocation } from './VehicleParkingLocation';

export interface VehicleParkingInfo {
  /** None while the vehicle is not parked. */
  readonly current?: VehicleParkingLocation;
  readonly history: readonly VehicleParkingLocation[];
}

export const VehicleParkingInfo = {
  // `current` comes from its own field; it is not looked up in `history` by `isCurrent`.
  fromJson: (json: JsonObject): VehicleParkingInfo => ({
    current: isObject(json.current) ? VehicleParkingLocation.fromJson(json.current) : undefined,
    history: sentObjects(json.history).map(VehicleParkingLocation.fromJson),
  }),
};
