import { dataOf, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { VehicleExtraDetails } from '~/domain/entities/VehicleExtraDetails';
import { sets } from './acts';
import { api } from './requests';

export interface VehicleExtraDetailsRepository {
  load(vehicleId: string): Promise<VehicleExtraDetails>;
  /** Returns them as they are stored now. */
  save(vehicleId: string, details: VehicleExtraDetails, motorcycle: boolean): Promise<VehicleExtraDetails>;
}

const read = (body: unknown) => VehicleExtraDetails.fromJson(onlyObject(dataOf(body)) ?? {});

export class ApiVehicleExtraDetailsRepository implements VehicleExtraDetailsRepository {
  async load(vehicleId: string) {
    return read(await api.get(path`/vehicles/${vehicleId}`));
  }

  async save(vehicleId: string, details: VehicleExtraDetails, motorcycle: boolean) {
    const body = VehicleExtraDetails.toBody(details, motorcycle);
    return read(await api.put(path`/vehicles/${vehicleId}/details`, body, sets));
  }
}
