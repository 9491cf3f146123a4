import { one } from '~/core/utils/json';
import { Business } from '~/domain/entities/Business';
import type { BusinessRepository } from '~/domain/repositories/BusinessRepository';
import { DioClient } from './DioClient';

export class ApiBusinessRepository implements BusinessRepository {
  async getBusiness(): Promise<Business> {
    const { data } = await DioClient.instance.dio.get('/businesses/current');
    return Business.fromJson(one(data));
  }
}
