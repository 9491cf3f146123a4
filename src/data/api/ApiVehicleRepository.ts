import type { KnownVersions } from '~/core/data/KnownVersions';
import { withChanges } from '~/core/data/withChanges';
import { writeOnTop } from '~/core/network/repeatLost';
import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { Vehicle } from '~/domain/entities/Vehicle';
import type { VehicleListOptions, VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { ApiVehicleRecognitionRepository } from './ApiVehicleRecognitionRepository';
import { creates, edits, removes } from './acts';
import { readRecords } from './readRecords';
import { api, ops, quietly, unlessMissing } from './requests';

export class ApiVehicleRepository extends ApiVehicleRecognitionRepository implements VehicleRepository {
  getVehicles(plate?: string, { perPage, begin }: VehicleListOptions = {}) {
    return readRecords(api.getList('/vehicles', { plate, per_page: perPage }), Vehicle.fromJson, { begin });
  }

  getVehicle(id: string) {
    return quietly(() => this.findVehicle(id));
  }

  findVehicle(id: string) {
    return unlessMissing(id, () => this.#read(id));
  }

  async findByPlate(plate: string) {
    const found = await this.getVehicles(plate);
    return found.find(({ plateNormalized }) => plateNormalized === plate);
  }

  async createVehicle(vehicle: Vehicle, { idempotencyKey }: { idempotencyKey?: string } = {}) {
    const created = await ops.post('/vehicles', Vehicle.toJson(vehicle), creates(idempotencyKey));
    return Vehicle.fromJson(one(created));
  }

  updateVehicle(vehicle: Vehicle, known?: KnownVersions<Vehicle>) {
    return writeOnTop(
      async () => (known ? withChanges(await this.#read(vehicle.id), known, vehicle) : vehicle),
      async (changed) =>
        Vehicle.fromJson(one(await api.put(path`/vehicles/${vehicle.id}`, Vehicle.toJson(changed), edits))),
    );
  }

  async deleteVehicle(id: string) {
    await api.delete(path`/vehicles/${id}`, undefined, removes);
  }

  async #read(id: string) {
    return Vehicle.fromJson(one(await api.get(path`/vehicles/${id}`)));
  }
}
