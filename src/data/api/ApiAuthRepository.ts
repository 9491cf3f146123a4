import { HttpError, replyIn } from '~/core/network/HttpError';
import { FormatError, MessageError } from '~/core/utils/errors';
import { filledText, isObject, type JsonObject, one, onlyObject, onlyText, sentText } from '~/core/utils/json';
import type { AuthSession } from '~/domain/entities/AuthSession';
import { Business } from '~/domain/entities/Business';
import { User } from '~/domain/entities/User';
import { UserAccess } from '~/domain/entities/UserAccess';
import {
  type AuthRepository,
  NO_WORKSHOP,
  type PasswordReset,
  type StaffJoin,
} from '~/domain/repositories/AuthRepository';
import { asks, sets } from './acts';
import { throwApiMessage } from './apiErrors';
import type { HttpClient } from './createHttpClient';
import { DeviceIdentity } from './DeviceIdentity';
import { DioClient } from './DioClient';
import type { HttpReply } from './HttpRequest';
import { EXPLICIT_TOKEN } from './interceptors';
import { takes } from './takes';

/** Answers that are asked for at the same time come this close. Before the second, a page would come and go at once. */
const TOGETHER_MS = 150;

/** For a look that must not end the session, whatever the server answers. */
const ASIDE = { extra: { [EXPLICIT_TOKEN]: true } };

/** Nothing when the server knows no such account, password or session. */
const unlessUnknown = (request: Promise<HttpReply>): Promise<HttpReply | undefined> =>
  request.catch((error) => ([401, 404, 422].includes(replyIn(error)?.status ?? 0) ? undefined : Promise.reject(error)));

export class ApiAuthRepository implements AuthRepository {
  async login(loginName: string, password: string): Promise<AuthSession> {
    await this.#authenticate(loginName, password);
    return readSession();
  }

  async loginWithAppTicket(ticket: string): Promise<AuthSession> {
    await this.#takeToken('/auth/app-ticket', { ticket, device_id: await DeviceIdentity.read() });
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

  async restoreSession(): Promise<AuthSession | undefined> {
    const client = DioClient.instance;
    await client.loadToken();
    void client.flushPendingRevokes();
    const { token } = client;
    const session = sessionNow().catch((error) => {
      const status = replyIn(error)?.status;
      if (!token || status === 401) return undefined;
      // Who is signed in is no record that may have been deleted.
      throw status === 404 ? new FormatError('nobody answers for the session') : error;
    });
    // The server can only say that nobody is signed in, and may take its time.
    return token ? session : undefined;
  }

  logout(): Promise<void> {
    return DioClient.instance.revokeAndClear();
  }

  async deleteAccount(password: string, loginName: string): Promise<string | undefined> {
    // A mistyped password lets nobody sign in either.
    const act = takes(async () => !((await this.#isPassword(loginName, password)) || (await this.#isSignedIn())));
    const { data } = await DioClient.instance.dio.delete('/account', { password }, act);
    await DioClient.instance.setToken(undefined);
    return isObject(data) ? onlyText(one(data).message) : undefined;
  }

  async #authenticate(loginName: string, password: string): Promise<void> {
    await this.#takeToken('/auth/login', await credentialsOf(loginName, password));
  }

  async #takeToken(address: string, credentials: JsonObject): Promise<void> {
    const client = DioClient.instance;
    const { data } = await client.dio.post(address, credentials, asks);
    await client.setToken(sentText(one(data).token));
    void client.flushPendingRevokes();
  }

  /** Whether somebody could sign in like that. Nobody stays signed in by it. */
  async #isPassword(loginName: string, password: string): Promise<boolean> {
    const client = DioClient.instance;
    const credentials = await credentialsOf(loginName, password);
    const reply = await unlessUnknown(client.dio.post('/auth/login', credentials, { ...asks, ...ASIDE }));
    if (!reply) return false;
    const token = sentText(one(reply.data).token);
    if (token) await client.revokeQueue.add(token);
    void client.flushPendingRevokes();
    return true;
  }

  async #isSignedIn(): Promise<boolean> {
    const { dio, token } = DioClient.instance;
    const headers = { Authorization: `Bearer ${token}` };
    return (await unlessUnknown(dio.get('/auth/me', { headers, ...ASIDE }))) !== undefined;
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
      await this.#authenticate(person.phone, person.password).catch(() => Promise.reject(error));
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

async function credentialsOf(loginName: string, password: string): Promise<JsonObject> {
  const name = loginName.includes('@') ? 'email' : 'phone';
  return { [name]: loginName, password, device_name: 'mobile', device_id: await DeviceIdentity.read() };
}

/** Where the signed-in member works, as the reply to an invitation tells it; none for a new account. */
async function placeOf(dio: HttpClient) {
  const me = one((await dio.get('/auth/me')).data);
  const business = onlyObject(me.business);
  return business && { business, role: onlyObject(me.membership)?.role };
}

async function readSession(): Promise<AuthSession> {
  const session = await sessionNow();
  if (!session) throw new MessageError(NO_WORKSHOP);
  return session;
}

/** None for an account that works nowhere, or no more. */
async function sessionNow(): Promise<AuthSession | undefined> {
  const { dio, token, onEntering } = DioClient.instance;
  const other = token && onEntering?.();
  const me = one((await dio.get('/auth/me')).data);
  await Promise.race([other, new Promise((resolve) => setTimeout(resolve, TOGETHER_MS))]);
  const account = one(me.user);
  const workshop = onlyObject(me.business);
  if (!workshop) return undefined;
  const business = Business.fromJson(workshop);
  const membership = onlyObject(me.membership);
  const user: User = {
    ...User.fromJson(account, business.id, membership?.role),
    access: UserAccess.fromMembership(membership),
    roleKey: filledText(membership?.role_key),
    roleLabel: filledText(membership?.role_label),
  };
  return { user, business };
}
