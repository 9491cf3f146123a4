import { StateError } from '~/core/utils/errors';
import { readable } from '~/core/utils/errorText';
import { isTrue, one } from '~/core/utils/json';
import { SharedHistoryRecord } from '~/domain/entities/SharedHistoryRecord';
import type { SharedHistoryRepository } from '~/domain/repositories/SharedHistoryRepository';
import { readList } from './readList';
import { api } from './requests';

export class ApiSharedHistoryRepository implements SharedHistoryRepository {
  async searchByPlate(plate: string) {
    const { locked, message, records } = one(await api.get('/shared-history/search', { plate }));
    if (isTrue(locked)) throw new StateError(readable(message, 'Ortak geçmiş şu an kilitli.'));
    return readList({ data: records }, SharedHistoryRecord.fromJson);
  }
}
