import { AppSettings } from '~/core/constants/AppSettings';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { HttpError } from '~/core/network/HttpError';
import { errorType } from '~/core/utils/errors';
import { asks, once } from './acts';
import { createHttpClient, type HttpClient, type HttpClientOptions } from './createHttpClient';
import {
  AuthInterceptor,
  ConnectivityInterceptor,
  EXPLICIT_TOKEN,
  LegalRequiredInterceptor,
  RequestIdInterceptor,
} from './interceptors';
import { mayWorkLater } from './PendingQueue';
import { PendingRevokeQueue } from './PendingRevokeQueue';
import { SecureTokenStore } from './SecureTokenStore';

let instance: DioClient | undefined;

/** The one HTTP client of business mode, with the staff session's token. */
export class DioClient {
  readonly dio: HttpClient;
  readonly tokenStore = new SecureTokenStore();
  readonly revokeQueue = new PendingRevokeQueue();
  /** The only token that requests are sent with. */
  token: string | undefined;
  /** The server is being asked whose the token is. Ends when the app knows what else decides which page comes then. */
  onEntering: (() => Promise<unknown>) | undefined;
  onSessionExpired: (() => void) | undefined;
  /** The member has been refused something: what he may do may have changed. */
  onForbidden: (() => void) | undefined;
  onLegalRequired: (() => void) | undefined;

  private constructor(options: Pick<HttpClientOptions, 'transport'>) {
    this.dio = createHttpClient({
      baseURL: AppSettings.apiBase,
      interceptors: [
        new RequestIdInterceptor(),
        new AuthInterceptor(
          () => this.token,
          (sent) => this.#expire(sent),
          () => this.onForbidden?.(),
        ),
        new ConnectivityInterceptor(),
        new LegalRequiredInterceptor(() => this.onLegalRequired?.()),
      ],
      ...options,
    });
  }

  static get instance(): DioClient {
    instance ??= new DioClient({});
    return instance;
  }

  /** Begins anew, for tests: with a backend of their own and nobody signed in. */
  static restart(options: Pick<HttpClientOptions, 'transport'>): DioClient {
    instance = new DioClient(options);
    return instance;
  }

  /**
   * Requests carry the new token at once, while the store still writes. A session that it takes the place of is over.
   */
  async setToken(token: string | undefined): Promise<void> {
    const former = this.token;
    this.token = token;
    if (token || !former) await this.tokenStore.write(token);
    else await this.tokenStore.forget(former);
    if (token && former && former !== token) await this.revokeQueue.add(former);
  }

  /** A sign-in that was faster than the store keeps its own token. */
  async loadToken(): Promise<void> {
    const stored = await this.tokenStore.read();
    this.token ??= stored;
  }

  /**
   * Ends the session unless somebody has signed in since the request was sent. Whoever sent it hears of the failure at
   * once, however long the phone takes to forget the token: what the sign-in page says comes last, and stays.
   */
  #expire(sentToken: string): void {
    if (sentToken !== this.token) return;
    this.setToken(undefined).catch(() => {});
    this.onSessionExpired?.();
  }

  /** Signs out on the server, then here. A server that can't be reached hears of it later. */
  async revokeAndClear(): Promise<void> {
    const { token } = this;
    let owed = false;
    try {
      // Nobody has to wait until the line is back: what it loses here is owed.
      await this.dio.post('/auth/logout', undefined, once);
    } catch (error) {
      const status = error instanceof HttpError ? error.status : undefined;
      owed = token !== undefined && mayWorkLater(error);
      CrashReporter.captureMessage('auth.logout_revoke_failed', {
        tags: { channel: 'auth', error: errorType(error), status: String(status ?? 'none'), queued: String(owed) },
      });
    }
    await this.setToken(undefined);
    if (owed && token) await this.revokeQueue.add(token);
  }

  /** Tries the owed sign-outs again, one after another. Never touches the session that is open. */
  async flushPendingRevokes(): Promise<void> {
    for (const token of await this.revokeQueue.read()) {
      if (token === this.token || (await this.#revoke(token))) await this.revokeQueue.remove(token);
    }
  }

  async #revoke(token: string): Promise<boolean> {
    try {
      await this.dio.post('/auth/logout', undefined, {
        ...asks,
        headers: { Authorization: `Bearer ${token}`, 'X-Revoke-Only': '1' },
        extra: { [EXPLICIT_TOKEN]: true },
      });
      return true;
    } catch (error) {
      if (error instanceof HttpError) return !mayWorkLater(error);
      CrashReporter.captureException(error);
      return false;
    }
  }
}
