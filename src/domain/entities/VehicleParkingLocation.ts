/*
 * Reads one parking place from the server and words a short title for it.
 */
import { AppClock } from '~/core/utils/AppClock';
import { filledText, type JsonObject, moment, onlyObject, optionalDecimal, sentFlag } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** A place where a vehicle stands or stood. */
export interface VehicleParkingLocation {
  /**
   * Falls back to the present time when none can be read, whereas `releasedAt` then stays
   * undefined.
   */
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
    zoneName: filledText(onlyObject(json.zone)?.name),
    latitude: optionalDecimal(json.latitude),
    longitude: optionalDecimal(json.longitude),
    addressText: filledText(json.address_text),
    locationNote: filledText(json.location_note),
    releasedAt: moment(json.released_at),
    isCurrent: sentFlag(json.is_current) ?? false,
  }),

  // The zone wins over the address. Failing both, the latitude alone decides: 0 still counts as a
  // GPS position, because the test is against undefined.
  title: ({ zoneName, addressText, latitude }: VehicleParkingLocation): string =>
    zoneName || addressText || (latitude === undefined ? 'Konum' : 'GPS konumu'),
};
