import { replyIn } from '~/core/network/HttpError';
import { throwOpsError } from './apiErrors';
import { type HttpClient, queryOf, writes } from './createHttpClient';
import { DioClient } from './DioClient';
import type { HttpCall, HttpOptions, QueryParams } from './HttpRequest';
import type { ListReply } from './KnownLists';

const NOT_MODIFIED = 304;

interface RequestOptions {
  /** Whose name they are sent in; the staff's when absent. */
  readonly client?: () => HttpClient;
}

/** Requests that answer with the body of the reply. `onError` may put another error in the place of a failure. */
export function requests(
  onError?: (error: unknown) => never,
  { client = () => DioClient.instance.dio }: RequestOptions = {},
) {
  const exchange = (call: HttpCall) => client().request(call).catch(onError);
  const send = async (call: HttpCall): Promise<unknown> => (await exchange(call)).data;
  return {
    get: (url: string, params?: QueryParams, options?: HttpOptions) => send({ ...options, url, params }),
    /** A picture or a film, with the type that the server gives it; none when something else comes. */
    getBytes: async (url: string, params?: QueryParams) => {
      const bytes = await send({ url, params, responseType: 'blob' });
      return bytes instanceof Blob && bytes.size > 0 && !bytes.type.startsWith('text/') ? bytes : undefined;
    },
    /** For `readRecords`. */
    async getList(url: string, params?: QueryParams): Promise<ListReply> {
      const { lists } = client();
      // A search for nothing finds the whole list, which may be known already.
      const searches = Object.entries(params ?? {}).filter(([, value]) => value !== '');
      const address = url + queryOf(Object.fromEntries(searches));
      const known = lists.find(address);
      const headers = known && { 'If-None-Match': known.etag };
      const answer = exchange({ url, params, headers, responseType: 'blob' });
      const { owner } = lists;
      const { status, header, data } = await answer;
      if (known && status === NOT_MODIFIED) {
        // Servers may mark the lists of two workshops alike: what somebody else has read is no answer.
        return lists.find(address) === known ? { known: known.records } : this.getList(url, params);
      }
      return {
        sent: data instanceof Blob ? data : new Blob(),
        keep: (records) => void (owner === lists.owner && lists.keep(address, header('ETag'), records)),
      };
    },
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

/** None for one of these answers, which say that there is nothing. */
export const noneOn = <T>(statuses: readonly number[], request: Promise<T>): Promise<T | undefined> =>
  request.catch((error) => (statuses.includes(replyIn(error)?.status ?? 0) ? undefined : Promise.reject(error)));

/** The record with this id; none when the server has no such record, or when there is no id at all. */
export async function unlessMissing<T>(id: string, request: () => Promise<T>): Promise<T | undefined> {
  return id ? noneOn([404], request()) : undefined;
}
