/*
 * Reads parking zones and a vehicle's places, marks a new place and releases the current one. Both
 * writes carry a lookup that reads the vehicle's places again to tell whether the change has
 * happened. Releasing also compares the current place with the one the user saw, so a vehicle
 * moved by someone else is not released by mistake.
 */
import { MessageError } from '~/core/utils/errors';
import { one, onlyObject, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { differences } from '~/domain/changes/withChanges';
import { ParkingZone } from '~/domain/entities/ParkingZone';
import { VehicleParkingInfo } from '~/domain/entities/VehicleParkingInfo';
import { VehicleParkingLocation } from '~/domain/entities/VehicleParkingLocation';
import type { NewParkingPlace, ParkingRepository } from '~/domain/repositories/ParkingRepository';
import { readList } from './readList';
import { api, ops } from './requests';
import { makes, takes } from './takes';

export class ApiParkingRepository implements ParkingRepository {
  async getZones() {
    return readList(await api.get('/parking-zones'), ParkingZone.fromJson);
  }

  async getVehicleParking(vehicleId: string) {
    return VehicleParkingInfo.fromJson(one(await api.get(path`/vehicles/${vehicleId}/parking-locations`)));
  }

  async markParking(
    vehicleId: string,
    { zoneId, latitude, longitude, addressText, locationNote }: NewParkingPlace,
    known?: VehicleParkingInfo,
  ) {
    // Coordinates are passed on as they are, since 0 is a valid latitude; only blank text is
    // dropped.
    const place = {
      parking_zone_id: zoneId === undefined ? undefined : (parseInteger(zoneId) ?? null),
      latitude,
      longitude,
      address_text: addressText || undefined,
      location_note: locationNote || undefined,
    };
    const places = path`/vehicles/${vehicleId}/parking-locations`;
    const find = async () => {
      const current = onlyObject(one(await api.get(places)).current);
      const now = current && VehicleParkingLocation.fromJson(current);
      // Times are compared as text, so equal times held in separate objects count as equal. If no
      // place was known before, the right side is 'undefined' and any parking time is new. Without
      // known nothing can be called new, and the lookup finds nothing.
      const isNew = known && now && String(now.parkedAt) !== String(known.current?.parkedAt);
      return isNew && (now.addressText ?? '') === (addressText ?? '') && current;
    };
    return VehicleParkingLocation.fromJson(one(await ops.post(places, place, makes(find))));
  }

  async releaseParking(vehicleId: string, seen: VehicleParkingLocation) {
    const findPlace = async () => (await this.getVehicleParking(vehicleId)).current;
    // The parking time may differ and it is still the same place; a difference in any other field
    // makes it another one.
    const isSeen = (place: VehicleParkingLocation) => differences(place, seen).every((field) => field === 'parkedAt');
    // This check has to come before the post: the release address names only the vehicle, so the
    // request itself cannot say which place was meant.
    const now = await findPlace();
    if (now && !isSeen(now)) throw new MessageError(`Araç bu arada taşındı: ${VehicleParkingLocation.title(now)}`);
    // Being parked somewhere else counts as having left, as well as having no current place.
    const hasLeft = async () => {
      const place = await findPlace();
      return !place || !isSeen(place);
    };
    await ops.post(path`/vehicles/${vehicleId}/parking-locations/release`, undefined, takes(hasLeft));
  }
}
