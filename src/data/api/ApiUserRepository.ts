import type { KnownVersions } from '~/core/data/KnownVersions';
import { writeInto } from '~/core/data/writeOnTop';
import { isAgainstRules } from '~/core/network/HttpError';
import { FormatError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { filledText, isObject, isTrue, type JsonObject, one, onlyText, sentFlag } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { differences, withChanges } from '~/domain/changes/withChanges';
import { User } from '~/domain/entities/User';
import type { UserRepository } from '~/domain/repositories/UserRepository';
import { edits, sets } from './acts';
import { throwApiMessage } from './apiErrors';
import { readList } from './readList';
import { api } from './requests';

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

const accountOf = ({ fullName, phone, email }: User) => ({ full_name: fullName, phone, email: email ?? null });

const FIELD_NAMES: FieldNames<ReturnType<typeof accountOf>> = {
  full_name: 'Ad Soyad',
  phone: ['Telefon', FormatUtils.phone],
  email: 'E-posta',
};

/** What the server says against a change: others may still be made, and it is told in the end. */
async function refusalOf(change: Promise<unknown>): Promise<unknown> {
  try {
    await change;
    return undefined;
  } catch (error) {
    if (isAgainstRules(error)) return error;
    throw error;
  }
}

export class ApiUserRepository implements UserRepository {
  async getUsers(businessId: string) {
    return readList(await api.get('/users'), (row) => memberFromJson(row, businessId));
  }

  // One request for each part, and none for the others: the server refuses to give the owner even the owner's role.
  async updateUser(user: User, known: KnownVersions<User>) {
    const { id, businessId, isActive } = user;
    const member = path`/users/${id}`;
    const role = User.roleKeyOrName(user);
    const isNewRole = known.some((version) => User.roleKeyOrName(version) !== role);
    const isSwitched = known.some((version) => version.isActive !== isActive);
    const [accounts, wanted] = [known.map(accountOf), accountOf(user)];
    const sent = known.push(user) - 1;
    if (accounts.some((account) => differences(account, wanted).length > 0)) {
      await writeInto<User, unknown>(
        [User, id],
        async () => (await this.getUsers(businessId)).find((other) => other.id === id) ?? known[0],
        (current) => {
          // The server refuses a blank phone, also that of a member who never had one.
          const stored = { ...accountOf(current), phone: current.phone || undefined };
          try {
            const account = withChanges(FIELD_NAMES, stored, accounts, wanted);
            return differences(stored, account).length > 0 ? () => api.put(member, account, edits) : undefined;
          } catch (error) {
            const { full_name: fullName, phone = '', email } = accounts.at(-1)!;
            known[sent] = { ...known[0], fullName, phone, email: email ?? undefined };
            throw error;
          }
        },
      );
    }
    const refusal = isNewRole ? await refusalOf(api.put(`${member}/role`, { role }, sets)) : undefined;
    if (isSwitched) await api.put(`${member}/${isActive ? 'activate' : 'deactivate'}`, undefined, sets);
    if (!refusal) return;
    const { role: formerRole, roleKey } = known[0];
    known[sent] = { ...user, role: formerRole, roleKey };
    throw refusal;
  }

  async resetPassword(userId: string) {
    const reply = await api
      .post(path`/staff/${userId}/reset-password`, undefined, sets)
      .catch((error) => throwApiMessage(error, 'Şifre sıfırlanamadı. Tekrar deneyin.'));
    const password = onlyText(one(reply).temporary_password);
    if (!password) throw new FormatError('a password was expected');
    return password;
  }
}
