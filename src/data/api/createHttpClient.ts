import axios, {
  type AxiosAdapter,
  AxiosError,
  type AxiosInstance,
  CanceledError,
  type InternalAxiosRequestConfig,
} from 'axios';
import { HttpError, type HttpErrorKind, REPEATED } from '~/core/network/HttpError';
import { repeatLost } from '~/core/network/repeatLost';
import { parsed } from './readRecords';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Notes that travel with a request through the interceptors and never reach the wire. */
    extra?: Record<string, unknown>;
    /** How long the server may take over each piece of its reply, where the usual limit is too short. */
    receiveMs?: number;
    /** Sending may take as long as it needs, as long as some of it gets through. */
    sendsPatiently?: boolean;
    /** The server may not know its idempotency key: only who looks first may send it again. */
    mayDouble?: boolean;
  }
}

export type HttpRequest = InternalAxiosRequestConfig;

/** Sees every request, reply and failure. It may change a request; a failure always reaches the caller. */
export interface HttpInterceptor {
  onRequest?(request: HttpRequest): void | Promise<void>;
  onResponse?(): void;
  onError?(error: HttpError): void | Promise<void>;
}

const CONNECT_MS = 15_000;
const RECEIVE_MS = 20_000;
const SEND_MS = 120_000;

export interface HttpClientOptions {
  readonly baseURL: string;
  /** They run in this order, for requests as for replies. */
  readonly interceptors: readonly HttpInterceptor[];
  /** Answers in place of the network, in tests. */
  readonly fetch?: typeof fetch;
}

export function createHttpClient({ baseURL, interceptors, fetch }: HttpClientOptions): AxiosInstance {
  const client = axios.create({
    baseURL,
    headers: { Accept: 'application/json' },
    adapter: withRepetition(
      fetch ? axios.getAdapter('fetch', { env: { fetch } }) : withTimeLimits(axios.getAdapter('xhr')),
    ),
  });
  client.interceptors.request.use(async (request) => {
    request.extra ??= {};
    for (const interceptor of interceptors) await interceptor.onRequest?.(request);
    return request;
  });
  client.interceptors.response.use(
    (response) => {
      for (const interceptor of interceptors) interceptor.onResponse?.();
      return response;
    },
    async (failure: unknown) => {
      const error = await toHttpError(failure);
      for (const interceptor of interceptors) await interceptor.onError?.(error);
      throw error;
    },
  );
  return client;
}

/** Interceptors and callers only hear of an exchange that was lost each time. */
function withRepetition(send: AxiosAdapter): AxiosAdapter {
  return (request) => {
    const mayRepeat = request.method === 'get' || (request.headers.has('Idempotency-Key') && !request.mayDouble);
    if (!mayRepeat) return send(request);
    return repeatLost((isRepeated) => {
      if (request.signal?.aborted) throw new CanceledError();
      if (isRepeated && request.extra) request.extra[REPEATED] = true;
      return send(request);
    }, isLost);
  };
}

const isLost = (error: unknown) => error instanceof AxiosError && kindOf(error.code) === 'connectionError';

/**
 * Three limits in place of the browser's one: to reach the server, to send a body, and between two pieces of the reply.
 * Without a body nothing tells the first from the last, so they add up.
 */
function withTimeLimits(send: AxiosAdapter): AxiosAdapter {
  return async (request) => {
    const { receiveMs = RECEIVE_MS, sendsPatiently = false } = request;
    const abort = new AbortController();
    let expired: HttpErrorKind | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const expect = (kind: HttpErrorKind, limit: number) => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        expired = kind;
        abort.abort();
      }, limit);
    };

    // `AbortSignal.any` is missing in older web views.
    const cancel = () => abort.abort();
    if (request.signal?.aborted) cancel();
    request.signal?.addEventListener?.('abort', cancel);

    const hasBody = request.data !== undefined && request.data !== null;
    let sending = false;
    if (hasBody) expect('connectionTimeout', CONNECT_MS);
    else expect('receiveTimeout', CONNECT_MS + receiveMs);
    try {
      return await send({
        ...request,
        signal: abort.signal,
        onUploadProgress: (event) => {
          if (event.total && event.loaded >= event.total) expect('receiveTimeout', receiveMs);
          else if (!sending || sendsPatiently) expect('sendTimeout', SEND_MS);
          sending = true;
          request.onUploadProgress?.(event);
        },
        onDownloadProgress: (event) => {
          expect('receiveTimeout', receiveMs);
          request.onDownloadProgress?.(event);
        },
      });
    } catch (error) {
      throw expired ? new HttpError(expired, { extra: request.extra }) : error;
    } finally {
      clearTimeout(timer);
      request.signal?.removeEventListener?.('abort', cancel);
    }
  };
}

/** Who asks for a picture gets a refusal as bytes, too. */
const bodyOf = async (data: unknown) => (data instanceof Blob ? parsed(await data.text()) : data);

async function toHttpError(failure: unknown): Promise<HttpError> {
  if (failure instanceof HttpError) return failure;
  if (!(failure instanceof AxiosError)) return new HttpError('unknown', { cause: failure });
  const { response, config, code, cause } = failure;
  const body = await bodyOf(response?.data);
  const details = { status: response?.status, body, extra: config?.extra, cause: cause ?? failure };
  return new HttpError(response ? 'badResponse' : kindOf(code), details);
}

function kindOf(code: string | undefined): HttpErrorKind {
  if (code === AxiosError.ERR_CANCELED) return 'cancel';
  if (code === AxiosError.ERR_NETWORK) return 'connectionError';
  if (code === AxiosError.ECONNABORTED || code === AxiosError.ETIMEDOUT) return 'receiveTimeout';
  return 'unknown';
}
