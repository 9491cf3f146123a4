import { MessageError } from '~/core/utils/errors';
import { filledText, isObject, type JsonObject, one, onlyObject, onlyText, sentText } from '~/core/utils/json';
import type { AuthSession } from '~/domain/entities/AuthSession';
import { Business } from '~/domain/entities/Business';
import { User } from '~/domain/entities/User';
import { UserAccess } from '~/domain/entities/UserAccess';
import type { AuthRepository, StaffJoin } from '~/domain/repositories/AuthRepository';
import { throwApiMessage } from './apiErrors';
import { DeviceIdentity } from './DeviceIdentity';
import { DioClient } from './DioClient';

/** An account that was opened to join a workshop and has not joined one yet. */
interface NewAccount {
  readonly phone: string;
  readonly password: string;
  readonly token: string | undefined;
  readonly user: JsonObject;
}

export class ApiAuthRepository implements AuthRepository {
  #newAccount: NewAccount | undefined;

  async login(loginName: string, password: string): Promise<AuthSession> {
    const name = loginName.includes('@') ? 'email' : 'phone';
    const device = { device_name: 'mobile', device_id: await DeviceIdentity.read() };
    return this.#signIn('/auth/login', { [name]: loginName, password, ...device });
  }

  async loginWithAppTicket(ticket: string): Promise<AuthSession> {
    return this.#signIn('/auth/app-ticket', { ticket, device_id: await DeviceIdentity.read() });
  }

  async joinWithInvite({ inviteCode, ...person }: StaffJoin): Promise<AuthSession> {
    const client = DioClient.instance;
    const account = await this.#openAccount(person);
    await client.setToken(account.token);
    const joined = one((await client.dio.post('/memberships/join', { invite_code: inviteCode })).data);
    this.#newAccount = undefined;
    const business = Business.fromJson(one(joined.business));
    const session = { business, user: User.fromJson(account.user, business.id, joined.role) };
    return readSession().catch(() => session);
  }

  async forgotPassword(loginName: string): Promise<void> {
    await DioClient.instance.dio
      .post('/auth/forgot-password', { login: loginName.trim() })
      .catch((error) => throwApiMessage(error, 'Talep şu an gönderilemedi. Lütfen tekrar deneyin.'));
  }

  async resetPassword({ email, code, password }: { email: string; code: string; password: string }): Promise<void> {
    const reset = { email: email.trim(), code: code.trim(), password, password_confirmation: password };
    await DioClient.instance.dio
      .post('/auth/reset-password', reset)
      .catch((error) => throwApiMessage(error, 'Şifre güncellenemedi. Kodu ve bağlantınızı kontrol edin.'));
  }

  async restoreSession(): Promise<AuthSession | undefined> {
    await DioClient.instance.loadToken();
    void DioClient.instance.flushPendingRevokes();
    return readSession().catch(() => undefined);
  }

  logout(): Promise<void> {
    return DioClient.instance.revokeAndClear();
  }

  async deleteAccount(password: string): Promise<string | undefined> {
    const { data } = await DioClient.instance.dio.delete('/account', { data: { password } });
    await DioClient.instance.setToken(undefined);
    return isObject(data) ? onlyText(one(data).message) : undefined;
  }

  async #signIn(address: string, credentials: JsonObject): Promise<AuthSession> {
    const client = DioClient.instance;
    const { data } = await client.dio.post(address, credentials);
    await client.setToken(sentText(one(data).token));
    void client.flushPendingRevokes();
    return readSession();
  }

  /** A second try, after a mistyped invite code, goes on with the account that the first one opened. */
  async #openAccount({ fullName, phone, email, password }: Omit<StaffJoin, 'inviteCode'>): Promise<NewAccount> {
    const client = DioClient.instance;
    const open = this.#newAccount;
    if (open?.token && open.token === client.token && open.phone === phone && open.password === password) return open;
    const person = { full_name: fullName, phone, email: email ?? null, password, device_name: 'mobile' };
    const { token, user } = one((await client.dio.post('/auth/register', person)).data);
    this.#newAccount = { phone, password, token: sentText(token), user: one(user) };
    return this.#newAccount;
  }
}

async function readSession(): Promise<AuthSession> {
  const me = one((await DioClient.instance.dio.get('/auth/me')).data);
  const workshop = onlyObject(me.business);
  if (!workshop) throw new MessageError('Aktif bir işletme üyeliği bulunamadı.');
  const business = Business.fromJson(workshop);
  const membership = onlyObject(me.membership);
  const user: User = {
    ...User.fromJson(one(me.user), business.id, membership?.role),
    access: UserAccess.fromMembership(membership),
    roleKey: filledText(membership?.role_key),
    roleLabel: filledText(membership?.role_label),
  };
  return { user, business };
}
