import { StateError } from '~/core/utils/errors';
import { isTrue, list, one, onlyText } from '~/core/utils/json';
import { SharedHistoryRecord } from '~/domain/entities/SharedHistoryRecord';
import type { SharedHistoryRepository } from '~/domain/repositories/SharedHistoryRepository';
import { DioClient } from './DioClient';

export class ApiSharedHistoryRepository implements SharedHistoryRepository {
  async searchByPlate(plate: string) {
    const { data } = await DioClient.instance.dio.get('/shared-history/search', { params: { plate } });
    const { locked, message, records } = one(data);
    if (isTrue(locked)) throw new StateError(onlyText(message) || 'Ortak geçmiş şu an kilitli.');
    return list({ data: records }).map(SharedHistoryRecord.fromJson);
  }
}
