import { isTrue, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { BoardVisibilityRepository } from '~/domain/repositories/BoardVisibilityRepository';
import { sets } from './acts';
import { api } from './requests';

export class ApiBoardVisibilityRepository implements BoardVisibilityRepository {
  async setHidden({ id }: ServiceOrder, hidden: boolean) {
    const saved = onlyObject(
      onlyObject(await api.put(path`/service-orders/${id}`, { board_hidden: hidden }, sets))?.data,
    );
    return saved ? isTrue(saved.board_hidden) : hidden;
  }
}
