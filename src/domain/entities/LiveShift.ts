/*
 * Reads an open shift by adding a location to the fields of `ShiftInfo`. Without a location object
 * the member's place stays undefined, not a made-up point.
 */
import { isObject, type JsonObject } from '~/core/utils/json';
import { LiveStaffLocation } from './LiveStaffLocation';
import { ShiftInfo } from './ShiftInfo';

/** An open shift, with where the member was last. */
export interface LiveShift extends ShiftInfo {
  readonly location?: LiveStaffLocation;
}

export const LiveShift = {
  fromJson: (json: JsonObject): LiveShift => ({
    ...ShiftInfo.fromJson(json),
    location: isObject(json.location) ? LiveStaffLocation.fromJson(json.location) : undefined,
  }),
};
