import { HttpError } from '~/core/network/HttpError';
import { text } from '~/core/utils/json';
import { throwOpsError } from './apiErrors';
import { type HttpClient, writes } from './createHttpClient';
import { DioClient } from './DioClient';
import type { HttpCall, HttpOptions, QueryParams } from './HttpRequest';

interface RequestOptions {
  /** Whose name they are sent in; the staff's when absent. */
  readonly client?: () => HttpClient;
}

/** Requests that answer with the body of the reply. `onError` may put another error in the place of a failure. */
export function requests(
  onError?: (error: unknown) => never,
  { client = () => DioClient.instance.dio }: RequestOptions = {},
) {
  const send = (call: HttpCall): Promise<unknown> =>
    client()
      .request(call)
      .then(({ data }) => data)
      .catch(onError);
  return {
    get: (url: string, params?: QueryParams, options?: HttpOptions) => send({ ...options, url, params }),
    /** A picture or a film, with the type that the server gives it; none when something else comes. */
    getBytes: async (url: string, params?: QueryParams) => {
      const bytes = await send({ url, params, responseType: 'blob' });
      return bytes instanceof Blob && bytes.size > 0 && !bytes.type.startsWith('text/') ? bytes : undefined;
    },
    /** For `readRecords`. */
    getText: async (url: string, params?: QueryParams) => text(await send({ url, params, responseType: 'text' })),
    ...writes(send),
  };
}

/** Requests whose failures reach the caller as they are, for `errorText` to word. */
export const api = requests();

/** Requests that the workshop's rules may refuse; the server's own sentence then reaches the user. */
export const ops = requests(throwOpsError);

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
