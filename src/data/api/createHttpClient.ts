import { HttpError, REPEATED } from '~/core/network/HttpError';
import { FormatError } from '~/core/utils/errors';
import { asks } from './acts';
import type {
  Act,
  HttpCall,
  HttpMethod,
  HttpOptions,
  HttpReply,
  HttpRequest,
  QueryParams,
  Transport,
} from './HttpRequest';
import { KnownLists } from './KnownLists';
import { sendByXhr } from './sendByXhr';

/** Sees every request, reply and failure. It may change a request; a failure always reaches the caller. */
export interface HttpInterceptor {
  onRequest?(request: HttpRequest): void;
  onResponse?(): void;
  onError?(error: HttpError): void;
}

export interface HttpClientOptions {
  readonly baseURL: string;
  /** They run in this order, for requests as for replies. */
  readonly interceptors: readonly HttpInterceptor[];
  /** What holds for each request that says nothing else. */
  readonly defaults?: HttpOptions;
  /** Answers in place of the network, in tests. */
  readonly transport?: Transport;
}

export type HttpClient = ReturnType<typeof createHttpClient>;

export function createHttpClient({ baseURL, interceptors, defaults, transport = sendByXhr }: HttpClientOptions) {
  const lists = new KnownLists();
  const request = async (call: HttpCall): Promise<HttpReply> => {
    const sent = requestOf({ ...defaults, ...call }, baseURL);
    for (const interceptor of interceptors) interceptor.onRequest?.(sent);
    lists.belongTo(sent.headers.get('Authorization'));
    try {
      const reply = await sent.way((isRepeated) => exchange(sent, transport, isRepeated), sent);
      for (const interceptor of interceptors) interceptor.onResponse?.();
      return reply;
    } catch (error) {
      if (error instanceof HttpError) for (const interceptor of interceptors) interceptor.onError?.(error);
      throw error;
    }
  };
  const get = (url: string, options?: Omit<HttpCall, 'url'>) => request({ ...options, url });
  return { request, get, lists, ...writes(request) };
}

/** The ways to write, for something that sends. None goes out without saying what kind of act it is. */
export function writes<Answer>(send: (call: HttpCall) => Promise<Answer>) {
  const by = (method: HttpMethod) => (url: string, data: object | undefined, act: Act) =>
    send({ ...act, method, url, data });
  return { post: by('POST'), put: by('PUT'), patch: by('PATCH'), delete: by('DELETE') };
}

function requestOf({ method = 'GET', url, params, data, ...options }: HttpCall, baseURL: string): HttpRequest {
  const body = data instanceof FormData ? data : JSON.stringify(data);
  const headers = new Headers({ Accept: 'application/json', ...options.headers });
  if (typeof body === 'string') headers.set('Content-Type', 'application/json');
  const address = (url.startsWith('/') ? baseURL : '') + url + queryOf(params);
  return { way: asks.way, ...options, method, url: address, headers, body, extra: { ...options.extra } };
}

export function queryOf(params: QueryParams = {}): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) if (value !== undefined) query.set(name, String(value));
  return query.size > 0 ? `?${query}` : '';
}

/** One attempt. Interceptors and callers only hear of the last one. */
async function exchange(request: HttpRequest, transport: Transport, isRepeated: boolean): Promise<HttpReply> {
  const { extra, signal } = request;
  if (signal?.aborted) throw new HttpError('cancel', { extra });
  if (isRepeated) extra[REPEATED] = true;
  return read(await transport(request), request);
}

const UTF8 = new TextDecoder('utf-8', { fatal: true });

/** "Not modified" only comes to those who have said which version they know. */
const isGood = (status: number) => status < 300 || status === 304;

async function read({ data, ...reply }: HttpReply<string | Blob>, { method, responseType, extra }: HttpRequest) {
  const { status } = reply;
  if (!isGood(status)) throw new HttpError('badResponse', { status, body: await parsed(data), extra });
  if (responseType) return { ...reply, data };
  // It confirms a write, and leaves a question open. Who has nothing to tell says so by 204.
  if (data === '' && method === 'GET' && status === 200) throw new FormatError('nothing in place of JSON');
  return { ...reply, data: refusePage(await parsed(data)) };
}

/** Whatever is no JSON stays as it is. Who asks for a picture gets a refusal as bytes, too. */
async function parsed(data: string | Blob): Promise<unknown> {
  try {
    return JSON.parse(data instanceof Blob ? UTF8.decode(await data.arrayBuffer()) : data);
  } catch {
    return data;
  }
}

/**
 * A page in place of JSON, such as a hotel's sign-in, means that the server was never reached. It comes with a good
 * status, and must not pass for a write that was done.
 */
function refusePage(body: unknown): unknown {
  if (typeof body === 'string' && /^\s*</.test(body)) throw new FormatError('a page in place of JSON');
  return body;
}
