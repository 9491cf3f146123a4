import { replyIn } from '~/core/network/HttpError';
import { FormatError, MessageError } from '~/core/utils/errors';
import { filledText, type JsonObject, one, onlyObject, sentText } from '~/core/utils/json';
import type { AuthSession } from '~/domain/entities/AuthSession';
import { Business } from '~/domain/entities/Business';
import { User } from '~/domain/entities/User';
import { UserAccess } from '~/domain/entities/UserAccess';
import { NO_WORKSHOP, type SessionRepository } from '~/domain/repositories/SessionRepository';
import { asks } from './acts';
import { DeviceIdentity } from './DeviceIdentity';
import { DioClient } from './DioClient';

/** Answers that are asked for at the same time come this close. Before the second, a page would come and go at once. */
const TOGETHER_MS = 150;

export class ApiSessionRepository implements SessionRepository {
  async login(loginName: string, password: string): Promise<AuthSession> {
    await this.takeToken('/auth/login', await credentialsOf(loginName, password));
    return readSession();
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

  /** From now on, requests are sent in the name of whoever the server gives a token for these. */
  async takeToken(address: string, credentials: JsonObject): Promise<void> {
    const client = DioClient.instance;
    const { data } = await client.dio.post(address, credentials, asks);
    await client.setToken(sentText(one(data).token));
    void client.flushPendingRevokes();
  }
}

export async function credentialsOf(loginName: string, password: string): Promise<JsonObject> {
  const name = loginName.includes('@') ? 'email' : 'phone';
  return { [name]: loginName, password, device_name: 'mobile', device_id: await DeviceIdentity.read() };
}

/** As the server knows the member who holds the token. */
export async function readSession(): Promise<AuthSession> {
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
