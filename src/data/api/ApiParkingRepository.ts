import { list, one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { ParkingZone } from '~/domain/entities/ParkingZone';
import { VehicleParkingInfo } from '~/domain/entities/VehicleParkingInfo';
import { VehicleParkingLocation } from '~/domain/entities/VehicleParkingLocation';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { NewParkingPlace, ParkingRepository } from '~/domain/repositories/ParkingRepository';
import { creates, unlooked } from './acts';
import { api, ops } from './requests';

export class ApiParkingRepository implements ParkingRepository {
  async getZones() {
    return list(await api.get('/parking-zones')).map(ParkingZone.fromJson);
  }

  async getVehicleParking(vehicleId: string) {
    return VehicleParkingInfo.fromJson(one(await api.get(path`/vehicles/${vehicleId}/parking-locations`)));
  }

  async markParking(
    vehicleId: string,
    { zoneId, latitude, longitude, addressText, locationNote }: NewParkingPlace,
    { idempotencyKey }: CreateOptions = {},
  ) {
    const place = {
      parking_zone_id: zoneId === undefined ? undefined : (parseInteger(zoneId) ?? null),
      latitude,
      longitude,
      address_text: addressText || undefined,
      location_note: locationNote || undefined,
    };
    const url = path`/vehicles/${vehicleId}/parking-locations`;
    return VehicleParkingLocation.fromJson(one(await ops.post(url, place, creates(idempotencyKey))));
  }

  async releaseParking(vehicleId: string) {
    await ops.post(path`/vehicles/${vehicleId}/parking-locations/release`, undefined, unlooked);
  }
}
