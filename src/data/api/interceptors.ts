import { type HttpError, isConnectionError } from '~/core/network/HttpError';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { isObject } from '~/core/utils/json';
import { randomText } from '~/core/utils/randomText';
import type { HttpInterceptor } from './createHttpClient';
import type { HttpRequest } from './HttpRequest';

/** Gives each request a name by which the server's logs can find it again. */
export class RequestIdInterceptor implements HttpInterceptor {
  onRequest({ headers }: HttpRequest): void {
    if (!headers.has('X-Request-Id')) headers.set('X-Request-Id', RequestIdInterceptor.next());
  }

  static next(): string {
    return `m-${randomText(22)}`;
  }
}

/** Notes of a request to the interceptors. */
export const EXPLICIT_TOKEN = 'rn_explicit_token';
const SENT_TOKEN = 'rn_sent_token';

/** Sends the session's token along, and reports when the server no longer takes it, or not for this. */
export class AuthInterceptor implements HttpInterceptor {
  constructor(
    readonly readToken: () => string | undefined,
    readonly expire: (sentToken: string) => void,
    readonly onForbidden: () => void,
  ) {}

  onRequest({ headers, extra }: HttpRequest): void {
    if (extra[EXPLICIT_TOKEN] === true) return;
    const token = this.readToken();
    if (!token) return;
    headers.set('Authorization', `Bearer ${token}`);
    extra[SENT_TOKEN] = token;
  }

  onError({ status, extra }: HttpError): void {
    const sent = extra[SENT_TOKEN];
    if (typeof sent !== 'string') return;
    if (status === 401) this.expire(sent);
    if (status === 403) this.onForbidden();
  }
}

/** Learns from every outcome whether the backend can be reached. Slow or cancelled requests tell nothing. */
export class ConnectivityInterceptor implements HttpInterceptor {
  onResponse(): void {
    NetworkStatus.offline.state = false;
  }

  onError(error: HttpError): void {
    if (isConnectionError(error)) NetworkStatus.offline.state = true;
    else if (error.status !== undefined) NetworkStatus.offline.state = false;
  }
}

/** Opens the legal gate when the server asks for an acceptance first. */
export class LegalRequiredInterceptor implements HttpInterceptor {
  constructor(readonly onRequired: () => void) {}

  onError({ status, body }: HttpError): void {
    if (status === 428 && isObject(body) && body.code === 'legal_acceptance_required') this.onRequired();
  }
}
