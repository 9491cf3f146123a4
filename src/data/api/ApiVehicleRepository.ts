import { list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { Vehicle } from '~/domain/entities/Vehicle';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { ApiVehicleRecognitionRepository } from './ApiVehicleRecognitionRepository';
import { throwOpsError } from './apiErrors';
import { DioClient } from './DioClient';
import { idempotent, quietly, unlessMissing } from './requests';

export class ApiVehicleRepository extends ApiVehicleRecognitionRepository implements VehicleRepository {
  async getVehicles(plate?: string, { perPage }: { perPage?: number } = {}) {
    const { data } = await DioClient.instance.dio.get('/vehicles', { params: { plate, per_page: perPage } });
    return list(data).map(Vehicle.fromJson);
  }

  getVehicle(id: string) {
    return quietly(() => this.findVehicle(id));
  }

  findVehicle(id: string) {
    return unlessMissing(id, async () => {
      const { data } = await DioClient.instance.dio.get(path`/vehicles/${id}`);
      return Vehicle.fromJson(one(data));
    });
  }

  async findByPlate(plate: string) {
    const found = await this.getVehicles(plate);
    return found.find(({ plateNormalized }) => plateNormalized === plate);
  }

  async createVehicle(vehicle: Vehicle, { idempotencyKey }: { idempotencyKey?: string } = {}) {
    const { data } = await DioClient.instance.dio
      .post('/vehicles', Vehicle.toJson(vehicle), idempotent(idempotencyKey))
      .catch(throwOpsError);
    return Vehicle.fromJson(one(data));
  }

  async updateVehicle(vehicle: Vehicle) {
    const { data } = await DioClient.instance.dio.put(path`/vehicles/${vehicle.id}`, Vehicle.toJson(vehicle));
    return Vehicle.fromJson(one(data));
  }

  async deleteVehicle(id: string) {
    await DioClient.instance.dio.delete(path`/vehicles/${id}`);
  }
}
