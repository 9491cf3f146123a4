import type { KnownVersions } from '~/core/data/KnownVersions';
import { one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { Vehicle } from '~/domain/entities/Vehicle';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { VehicleListOptions, VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { ApiVehicleRecognitionRepository } from './ApiVehicleRecognitionRepository';
import { asks, edits, removes } from './acts';
import { creates } from './creates';
import { editRecord } from './editRecord';
import { readRecords } from './readRecords';
import { api, noneOn, ops, quietly, unlessMissing } from './requests';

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

  async checkCreating() {
    // The server looks at the member's rights first, and misses the plate then.
    await noneOn([422], ops.post('/vehicles', {}, asks));
  }

  async createVehicle(vehicle: Vehicle, { idempotencyKey }: CreateOptions = {}) {
    const created = await ops.post('/vehicles', Vehicle.toJson(vehicle), creates(idempotencyKey));
    return Vehicle.fromJson(one(created));
  }

  async updateVehicle(vehicle: Vehicle, known: KnownVersions<Vehicle>) {
    const reply = await editRecord({
      of: Vehicle,
      known,
      edited: vehicle,
      read: async () => {
        const told = await this.#fetch(vehicle.id);
        // It comes in two forms, and goes back as one.
        return { ...told, plate: told.plate_display || told.plate_normalized };
      },
      write: (body) => api.put(path`/vehicles/${vehicle.id}`, body, edits),
    });
    return Vehicle.fromJson(one(reply));
  }

  async deleteVehicle(id: string) {
    await api.delete(path`/vehicles/${id}`, undefined, removes);
  }

  async #read(id: string) {
    return Vehicle.fromJson(await this.#fetch(id));
  }

  async #fetch(id: string) {
    return one(await api.get(path`/vehicles/${id}`));
  }
}
