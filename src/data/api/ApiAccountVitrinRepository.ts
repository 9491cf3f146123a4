/*
 * Fetches the form for self-listings from the public API and has the entity read the `data` of the
 * reply.
 */
import { onlyObject } from '~/core/utils/json';
import { VitrinFormMeta } from '~/domain/entities/VitrinFormMeta';
import type { AccountVitrinRepository } from '~/domain/repositories/AccountVitrinRepository';
import { publicApi } from './customerRequests';

export class ApiAccountVitrinRepository implements AccountVitrinRepository {
  async meta() {
    return VitrinFormMeta.fromJson(onlyObject(await publicApi.get('/public/self-listings/form'))?.data);
  }
}
