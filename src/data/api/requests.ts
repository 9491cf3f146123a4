import type { AxiosInstance, AxiosRequestConfig } from 'axios';
import { HttpError } from '~/core/network/HttpError';
import { FormatError } from '~/core/utils/errors';
import { type JsonObject, onlyText, text } from '~/core/utils/json';
import { throwOpsError } from './apiErrors';
import { DioClient } from './DioClient';
import { parsed, type RecordsOf, readRecords } from './readRecords';

/** Leaves a good reply as it came. What the server says of a refusal is short. */
const AS_TEXT: AxiosRequestConfig = {
  responseType: 'text',
  transformResponse: (body: string, _, status = 0) => (status < 400 ? body : (parsed(body) ?? body)),
};

/**
 * A page in place of JSON, such as a hotel's sign-in, means that the server was never reached. It comes with a good status,
 * and must not pass for a write that was done.
 */
function refusePage(body: unknown): unknown {
  if (/^\s*</.test(text(onlyText(body)))) throw new FormatError('a page in place of JSON');
  return body;
}

interface RequestOptions {
  /** Whose name they are sent in; the staff's when absent. */
  readonly client?: () => AxiosInstance;
  /** How the records of a list are found; whatever is no list of objects is refused when absent. */
  readonly recordsOf?: RecordsOf;
}

/** Requests that answer with the body of the reply. `onError` may put another error in the place of a failure. */
export function requests(
  onError?: (error: unknown) => never,
  { client = () => DioClient.instance.dio, recordsOf }: RequestOptions = {},
) {
  const send = (request: AxiosRequestConfig): Promise<unknown> =>
    client()
      .request(request)
      .then(({ data }) => refusePage(data))
      .catch(onError);
  return {
    get: (url: string, params?: object, options?: AxiosRequestConfig) => send({ ...options, url, params }),
    /** A picture or a film, with the type that the server gives it; none when something else comes. */
    getBytes: async (url: string, params?: object) => {
      const bytes = await send({ url, params, responseType: 'blob' });
      return bytes instanceof Blob && bytes.size > 0 && !bytes.type.startsWith('text/') ? bytes : undefined;
    },
    /** For lists that grow with the workshop: read in pieces, so that the page never stands still. */
    list: async <T>(url: string, read: (json: JsonObject) => T, params?: object) =>
      readRecords(text(await send({ ...AS_TEXT, url, params })), read, recordsOf),
    post: (url: string, data?: object, options?: AxiosRequestConfig) => send({ ...options, method: 'post', url, data }),
    put: (url: string, data?: object, options?: AxiosRequestConfig) => send({ ...options, method: 'put', url, data }),
    patch: (url: string, data?: object, options?: AxiosRequestConfig) =>
      send({ ...options, method: 'patch', url, data }),
    delete: (url: string, data?: object, options?: AxiosRequestConfig) =>
      send({ ...options, method: 'delete', url, data }),
  };
}

/** Requests whose failures reach the caller as they are, for `errorText` to word. */
export const api = requests();

/** Requests that the workshop's rules may refuse; the server's own sentence then reaches the user. */
export const ops = requests(throwOpsError);

/**
 * Lets the server recognise a repeated write and answer with the record that it made the first time. The caller makes
 * one key per action of the user and keeps it for every retry.
 */
export function idempotent(key: string | undefined): AxiosRequestConfig | undefined {
  return key ? { headers: { 'Idempotency-Key': key } } : undefined;
}

/** The same where nobody has promised that the server looks at the key. */
export const perhapsIdempotent = (key: string | undefined): AxiosRequestConfig => ({
  ...idempotent(key),
  mayDouble: true,
});

/** For look-ups where every failure means "not there". */
export async function quietly<T>(request: () => Promise<T>): Promise<T | undefined> {
  try {
    return await request();
  } catch {
    return undefined;
  }
}

/** The record with this id; none when the server has no such record, or when there is no id at all. */
export async function unlessMissing<T>(id: string, request: () => Promise<T>): Promise<T | undefined> {
  if (!id) return undefined;
  try {
    return await request();
  } catch (error) {
    if (error instanceof HttpError && error.status === 404) return undefined;
    throw error;
  }
}
