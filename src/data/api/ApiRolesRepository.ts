/*
 * Reads the role directory and changes system roles, a workshop's own roles and presets. The calls
 * share one set of requests, which tells client errors in the server's words or, where it gives
 * none, in a fixed text. The writes return nothing, so whoever wants to see their effect reads the
 * directory again.
 */
import { dataObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { RoleRights, RolesRepository } from '~/domain/repositories/RolesRepository';
import { edits, removes, sets } from './acts';
import { explained, isClientError, said } from './apiErrors';
import { creates } from './creates';
import { requests } from './requests';

const roles = requests(explained(isClientError, (body) => said(body, 'İşlem yapılamadı.')));

/**
 * A limit goes only with the right to give discounts: 20 is sent as 20 with 'discount.apply' and
 * as null without it. No limit is null too, so that the key stays in the body.
 */
const rightsToJson = ({ permissions, discountLimitPercent }: RoleRights) => ({
  permissions,
  discount_limit_percent: (permissions.includes('discount.apply') ? discountLimitPercent : undefined) ?? null,
});

export class ApiRolesRepository implements RolesRepository {
  async directory() {
    return RoleDirectory.fromJson(dataObject(await roles.get('/roles/capabilities')));
  }

  async updateSystem(key: string, rights: RoleRights) {
    await roles.put(path`/roles/${key}`, rightsToJson(rights), edits);
  }

  async resetSystem(key: string) {
    await roles.post(path`/roles/${key}/reset`, undefined, sets);
  }

  async createCustom(name: string, rights: RoleRights, { idempotencyKey }: CreateOptions = {}) {
    await roles.post('/roles/custom', { name: name.trim(), ...rightsToJson(rights) }, creates(idempotencyKey));
  }

  /**
   * Name and rights are replaced together: a limit left out of the rights is cleared, not kept as
   * it was.
   */
  async updateCustom(id: number, name: string, rights: RoleRights) {
    await roles.put(path`/roles/custom/${id}`, { name: name.trim(), ...rightsToJson(rights) }, edits);
  }

  async deleteCustom(id: number) {
    await roles.delete(path`/roles/custom/${id}`, undefined, removes);
  }

  async applyPreset(key: string) {
    await roles.post(path`/roles/presets/${key}`, undefined, sets);
  }
}
