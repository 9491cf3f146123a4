import { dataObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { RoleRights, RolesRepository } from '~/domain/repositories/RolesRepository';
import { explained, isClientError, said } from './apiErrors';
import { idempotent, repeatable, requests } from './requests';

const roles = requests(explained(isClientError, (body) => said(body, 'İşlem yapılamadı.')));

const rightsToJson = ({ permissions, discountLimitPercent }: RoleRights) => ({
  permissions,
  discount_limit_percent: (permissions.includes('discount.apply') ? discountLimitPercent : undefined) ?? null,
});

export class ApiRolesRepository implements RolesRepository {
  async directory() {
    return RoleDirectory.fromJson(dataObject(await roles.get('/roles/capabilities')));
  }

  async updateSystem(key: string, rights: RoleRights) {
    await roles.put(path`/roles/${key}`, rightsToJson(rights));
  }

  async resetSystem(key: string) {
    await roles.post(path`/roles/${key}/reset`, undefined, repeatable);
  }

  async createCustom(name: string, rights: RoleRights, { idempotencyKey }: CreateOptions = {}) {
    await roles.post('/roles/custom', { name: name.trim(), ...rightsToJson(rights) }, idempotent(idempotencyKey));
  }

  async updateCustom(id: number, name: string, rights: RoleRights) {
    await roles.put(path`/roles/custom/${id}`, { name: name.trim(), ...rightsToJson(rights) });
  }

  async deleteCustom(id: number) {
    await roles.delete(path`/roles/custom/${id}`);
  }

  async applyPreset(key: string) {
    await roles.post(path`/roles/presets/${key}`, undefined, repeatable);
  }
}
