import { list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { Vehicle } from '~/domain/entities/Vehicle';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { ApiVehicleRecognitionRepository } from './ApiVehicleRecognitionRepository';
import { api, idempotent, ops, quietly, unlessMissing } from './requests';

export class ApiVehicleRepository extends ApiVehicleRecognitionRepository implements VehicleRepository {
  async getVehicles(plate?: string, { perPage }: { perPage?: number } = {}) {
    return list(await api.get('/vehicles', { plate, per_page: perPage })).map(Vehicle.fromJson);
  }

  getVehicle(id: string) {
    return quietly(() => this.findVehicle(id));
  }

  findVehicle(id: string) {
    return unlessMissing(id, async () => {
      return Vehicle.fromJson(one(await api.get(path`/vehicles/${id}`)));
    });
  }

  async findByPlate(plate: string) {
    const found = await this.getVehicles(plate);
    return found.find(({ plateNormalized }) => plateNormalized === plate);
  }

  async createVehicle(vehicle: Vehicle, { idempotencyKey }: { idempotencyKey?: string } = {}) {
    const created = await ops.post('/vehicles', Vehicle.toJson(vehicle), idempotent(idempotencyKey));
    return Vehicle.fromJson(one(created));
  }

  async updateVehicle(vehicle: Vehicle) {
    return Vehicle.fromJson(one(await api.put(path`/vehicles/${vehicle.id}`, Vehicle.toJson(vehicle))));
  }

  async deleteVehicle(id: string) {
    await api.delete(path`/vehicles/${id}`);
  }
}
