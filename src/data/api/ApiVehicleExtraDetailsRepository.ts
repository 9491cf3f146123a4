import type { KnownVersions } from '~/core/data/KnownVersions';
import { dataObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { VehicleExtraDetails } from '~/domain/entities/VehicleExtraDetails';
import type { VehicleExtraDetailsRepository } from '~/domain/repositories/VehicleExtraDetailsRepository';
import { edits } from './acts';
import { editRecord } from './editRecord';
import { api } from './requests';

export class ApiVehicleExtraDetailsRepository implements VehicleExtraDetailsRepository {
  async load(vehicleId: string) {
    return VehicleExtraDetails.fromJson(await this.#fetch(vehicleId));
  }

  async save(
    vehicleId: string,
    details: VehicleExtraDetails,
    motorcycle: boolean,
    known: KnownVersions<VehicleExtraDetails>,
  ) {
    const reply = await editRecord({
      of: { ...VehicleExtraDetails, toJson: (stored) => VehicleExtraDetails.toBody(stored, motorcycle) },
      known,
      edited: details,
      // They are sent also where the vehicle has none yet.
      read: async () => ({ motorcycle_details: null, tire_details: null, ...(await this.#fetch(vehicleId)) }),
      write: (body) => api.put(path`/vehicles/${vehicleId}/details`, body, edits),
    });
    return VehicleExtraDetails.fromJson(dataObject(reply));
  }

  async #fetch(vehicleId: string) {
    return dataObject(await api.get(path`/vehicles/${vehicleId}`));
  }
}
