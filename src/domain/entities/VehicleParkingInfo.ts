import { isObject, type JsonObject } from '~/core/utils/json';
import { sentList } from './sentList';
import { VehicleParkingLocation } from './VehicleParkingLocation';

export interface VehicleParkingInfo {
  /** None while the vehicle is not parked. */
  readonly current?: VehicleParkingLocation;
  readonly history: readonly VehicleParkingLocation[];
}

export const VehicleParkingInfo = {
  fromJson: (json: JsonObject): VehicleParkingInfo => ({
    current: isObject(json.current) ? VehicleParkingLocation.fromJson(json.current) : undefined,
    history: sentList(json.history).filter(isObject).map(VehicleParkingLocation.fromJson),
  }),
};
