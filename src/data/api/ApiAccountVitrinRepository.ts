import { onlyObject } from '~/core/utils/json';
import { VitrinFormMeta } from '~/domain/entities/VitrinFormMeta';
import type { AccountVitrinRepository } from '~/domain/repositories/AccountVitrinRepository';
import { publicClient } from './openClients';
import { requests } from './requests';

const api = requests(undefined, { client: publicClient });

export class ApiAccountVitrinRepository implements AccountVitrinRepository {
  async meta() {
    return VitrinFormMeta.fromJson(onlyObject(await api.get('/public/self-listings/form'))?.data);
  }
}
