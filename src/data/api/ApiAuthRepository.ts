import { HttpError } from '~/core/network/HttpError';
import { isObject, type JsonObject, one, onlyObject, onlyText, sentText } from '~/core/utils/json';
import type { AuthSession } from '~/domain/entities/AuthSession';
import { Business } from '~/domain/entities/Business';
import { User } from '~/domain/entities/User';
import type { AuthRepository, PasswordReset, StaffJoin } from '~/domain/repositories/AuthRepository';
import { ApiSessionRepository, credentialsOf, readSession } from './ApiSessionRepository';
import { asks, sets } from './acts';
import { noneIfUnknown, throwApiMessage } from './apiErrors';
import type { HttpClient } from './createHttpClient';
import { DeviceIdentity } from './DeviceIdentity';
import { DioClient } from './DioClient';
import { EXPLICIT_TOKEN } from './interceptors';
import { takes } from './takes';

/** For a look that must not end the session, whatever the server answers. */
const ASIDE = { extra: { [EXPLICIT_TOKEN]: true } };

export class ApiAuthRepository extends ApiSessionRepository implements AuthRepository {
  async loginWithAppTicket(ticket: string): Promise<AuthSession> {
    await this.takeToken('/auth/app-ticket', { ticket, device_id: await DeviceIdentity.read() });
    return readSession();
  }

  async joinWithInvite({ inviteCode, ...person }: StaffJoin): Promise<AuthSession> {
    const user = await this.#openAccount(person);
    const { dio } = DioClient.instance;
    const before = user ? undefined : await placeOf(dio);
    const join = takes(async () => {
      const now = await placeOf(dio);
      return now?.business.id !== before?.business.id && now;
    });
    const { data } = await dio.post('/memberships/join', { invite_code: inviteCode }, join);
    const joined = one(data);
    const business = Business.fromJson(one(joined.business));
    return readSession().catch((error) => {
      if (!user) throw error;
      return { business, user: User.fromJson(user, business.id, joined.role) };
    });
  }

  async forgotPassword(loginName: string): Promise<void> {
    await DioClient.instance.dio
      .post('/auth/forgot-password', { login: loginName.trim() }, asks)
      .catch((error) => throwApiMessage(error, 'Talep şu an gönderilemedi. Lütfen tekrar deneyin.'));
  }

  async resetPassword({ email, code, password }: PasswordReset): Promise<void> {
    const reset = { email: email.trim(), code: code.trim(), password, password_confirmation: password };
    await DioClient.instance.dio
      .post(
        '/auth/reset-password',
        reset,
        takes(() => this.#isPassword(reset.email, password)),
      )
      .catch((error) => throwApiMessage(error, 'Şifre güncellenemedi. Kodu ve bağlantınızı kontrol edin.'));
  }

  async deleteAccount(password: string, loginName: string): Promise<string | undefined> {
    // A mistyped password lets nobody sign in either.
    const act = takes(async () => !((await this.#isPassword(loginName, password)) || (await this.#isSignedIn())));
    const { data } = await DioClient.instance.dio.delete('/account', { password }, act);
    await DioClient.instance.setToken(undefined);
    return isObject(data) ? onlyText(one(data).message) : undefined;
  }

  /** Whether somebody could sign in like that. Nobody stays signed in by it. */
  async #isPassword(loginName: string, password: string): Promise<boolean> {
    const client = DioClient.instance;
    const credentials = await credentialsOf(loginName, password);
    const reply = await client.dio.post('/auth/login', credentials, { ...asks, ...ASIDE }).catch(noneIfUnknown);
    if (!reply) return false;
    const token = sentText(one(reply.data).token);
    if (token) await client.revokeQueue.add(token);
    void client.flushPendingRevokes();
    return true;
  }

  async #isSignedIn(): Promise<boolean> {
    const { dio, token } = DioClient.instance;
    const headers = { Authorization: `Bearer ${token}` };
    return (await dio.get('/auth/me', { headers, ...ASIDE }).catch(noneIfUnknown)) !== undefined;
  }

  /**
   * Gives the new account's record; none for a member of another workshop, who has one already. So has somebody whose
   * first try ended with a mistyped invite code or a lost reply: he goes on with that one, and what he has corrected.
   */
  async #openAccount(person: Omit<StaffJoin, 'inviteCode'>): Promise<JsonObject | undefined> {
    try {
      return await this.#register(person);
    } catch (error) {
      if (!(error instanceof HttpError) || error.status !== 422) throw error;
      // With another password it is somebody else's account, or the refusal is about something else.
      const credentials = await credentialsOf(person.phone, person.password);
      await this.takeToken('/auth/login', credentials).catch(() => Promise.reject(error));
      return this.#register(person).catch(() => undefined);
    }
  }

  /** Until an account has joined a workshop, its token may register once more to put right what was mistyped. */
  async #register({ fullName, phone, email, password }: Omit<StaffJoin, 'inviteCode'>): Promise<JsonObject> {
    const client = DioClient.instance;
    const person = { full_name: fullName, phone, email: email ?? null, password, device_name: 'mobile' };
    const { token, user } = one((await client.dio.post('/auth/register', person, sets)).data);
    await client.setToken(sentText(token));
    return one(user);
  }
}

/** Where the signed-in member works, as the reply to an invitation tells it; none for a new account. */
async function placeOf(dio: HttpClient) {
  const me = one((await dio.get('/auth/me')).data);
  const business = onlyObject(me.business);
  return business && { business, role: onlyObject(me.membership)?.role };
}
