import { errorChain } from '../utils/errors';
import { onlyObject, onlyText } from '../utils/json';

export type HttpErrorKind =
  | 'connectionTimeout'
  | 'sendTimeout'
  | 'receiveTimeout'
  | 'badCertificate'
  | 'badResponse'
  | 'cancel'
  | 'connectionError'
  | 'unknown';

/** Noted with a request that was lost before and sent again: an earlier attempt may have arrived. */
export const REPEATED = 'rn_repeated';

/** A request that did not end in a good reply. `status` and `body` are there when a reply came. */
export class HttpError extends Error {
  override name = 'HttpError';
  readonly kind: HttpErrorKind;
  readonly status: number | undefined;
  readonly body: unknown;
  /** What the sender of the request noted with it. */
  readonly extra: Readonly<Record<string, unknown>>;

  constructor(
    kind: HttpErrorKind,
    details: { status?: number; body?: unknown; extra?: Record<string, unknown>; cause?: unknown } = {},
  ) {
    super(`${kind}${details.status ? ` ${details.status}` : ''}`, { cause: details.cause });
    this.kind = kind;
    this.status = details.status;
    this.body = details.body;
    this.extra = details.extra ?? {};
  }
}

/** How the browsers word a connection that failed. It is a TypeError, like many a fault of the app's own code. */
const SOCKET_ERROR = /^(failed to fetch|fetch failed|load failed|network ?error|the network connection)/i;

export function isSocketError(error: unknown): boolean {
  return error instanceof TypeError && SOCKET_ERROR.test(error.message);
}

/** The reply that an error is about, in whatever words it has been put since. */
export const replyIn = (error: unknown): HttpError | undefined =>
  errorChain(error).find((cause) => cause instanceof HttpError);

/** No answer because there is no way to the server, as opposed to a slow or unhappy one. */
export function isConnectionError(error: unknown): boolean {
  const lost = replyIn(error);
  if (!lost) return isSocketError(error);
  return lost.kind === 'connectionError' || (lost.kind === 'unknown' && isSocketError(lost.cause));
}

/** Nobody waits for it any more. */
export const isCancelled = (error: unknown): boolean => replyIn(error)?.kind === 'cancel';

/** The server has understood what is wanted, and says that its rules speak against it. */
export function isAgainstRules(error: unknown): boolean {
  const { status, body } = replyIn(error) ?? {};
  return (status === 403 || status === 422) && onlyText(onlyObject(body)?.message) !== undefined;
}
