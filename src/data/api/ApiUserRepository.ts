import { HttpError } from '~/core/network/HttpError';
import { FormatError } from '~/core/utils/errors';
import { filledText, isObject, isTrue, type JsonObject, list, one, onlyText, sentFlag } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { User } from '~/domain/entities/User';
import type { UserRepository } from '~/domain/repositories/UserRepository';
import { throwApiMessage } from './apiErrors';
import { api, quietly } from './requests';

/** Somebody's account together with their place in this workshop. */
function memberFromJson(row: JsonObject, businessId: string): User {
  if (!isObject(row.user)) throw new FormatError('a user was expected');
  const user = User.fromJson(row.user, businessId, row.role);
  return {
    ...user,
    isActive: sentFlag(row.is_active) ?? user.isActive,
    roleKey: filledText(row.role_key),
    roleLabel: filledText(row.role_label),
    canManage: isTrue(row.can_manage),
    isBusinessOwner: isTrue(row.is_business_owner),
  };
}

/** The server's refusal by its rules, if it refused. */
async function refusalOf(request: Promise<unknown>): Promise<HttpError | undefined> {
  try {
    await request;
    return undefined;
  } catch (error) {
    if (error instanceof HttpError && error.status === 422) return error;
    throw error;
  }
}

export class ApiUserRepository implements UserRepository {
  async getUsers(businessId: string) {
    return list(await api.get('/users')).map((row) => memberFromJson(row, businessId));
  }

  async updateUser(user: User) {
    const { id, businessId, fullName, phone, email, role, isActive } = user;
    const member = path`/users/${id}`;
    const saved = await api.put(member, { full_name: fullName, phone, email: email ?? null });
    const roleRefusal = await refusalOf(api.put(`${member}/role`, { role: User.roleKeyOrName(user) }));
    const activeRefusal = await refusalOf(api.put(`${member}/${isActive ? 'activate' : 'deactivate'}`));
    if (roleRefusal || activeRefusal) await this.#throwUnlessTrueAlready(user, roleRefusal, activeRefusal);
    return { ...User.fromJson(one(saved), businessId, role), isActive };
  }

  /** The server also refuses what changes nothing, such as giving the owner the owner's role; that does no harm. */
  async #throwUnlessTrueAlready(user: User, roleRefusal?: HttpError, activeRefusal?: HttpError) {
    const staff = await quietly(() => this.getUsers(user.businessId));
    const current = staff?.find(({ id }) => id === user.id);
    const hasRole = current && User.roleKeyOrName(current) === User.roleKeyOrName(user);
    if (roleRefusal && !hasRole) throw roleRefusal;
    if (activeRefusal && current?.isActive !== user.isActive) throw activeRefusal;
  }

  async resetPassword(userId: string) {
    const reply = await api
      .post(path`/staff/${userId}/reset-password`)
      .catch((error) => throwApiMessage(error, 'Şifre sıfırlanamadı. Tekrar deneyin.'));
    const password = onlyText(one(reply).temporary_password);
    if (!password) throw new FormatError('a password was expected');
    return password;
  }
}
