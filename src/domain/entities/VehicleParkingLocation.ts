import { AppClock } from '~/core/utils/AppClock';
import { type JsonObject, moment, onlyObject, optionalDecimal, optionalText, sentFlag } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** A place where a vehicle stands or stood. */
export interface VehicleParkingLocation {
  readonly parkedAt: Moment;
  readonly zoneName?: string;
  readonly latitude?: number;
  readonly longitude?: number;
  readonly addressText?: string;
  readonly locationNote?: string;
  readonly releasedAt?: Moment;
  readonly isCurrent: boolean;
}

export const VehicleParkingLocation = {
  fromJson: (json: JsonObject): VehicleParkingLocation => ({
    parkedAt: moment(json.parked_at) ?? AppClock.now(),
    zoneName: optionalText(onlyObject(json.zone)?.name),
    latitude: optionalDecimal(json.latitude),
    longitude: optionalDecimal(json.longitude),
    addressText: optionalText(json.address_text),
    locationNote: optionalText(json.location_note),
    releasedAt: moment(json.released_at),
    isCurrent: sentFlag(json.is_current) ?? false,
  }),

  title: ({ zoneName, addressText, latitude }: VehicleParkingLocation): string =>
    zoneName || addressText || (latitude === undefined ? 'Konum' : 'GPS konumu'),
};
