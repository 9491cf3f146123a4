import { CustomerApiException } from '~/core/network/CustomerApiException';
import { HttpError } from '~/core/network/HttpError';
import { FormatError, MessageError } from '~/core/utils/errors';
import { type JsonObject, listOf, onlyFilledText, onlyInteger, onlyObject } from '~/core/utils/json';
import type { Act, HttpOptions } from './HttpRequest';
import { customerClient, publicClient } from './openClients';
import { requests } from './requests';
import { takes } from './takes';

/** The reply is good and does not hold what it should, so nobody knows what the server has done. */
const unexpected = (cause: FormatError) =>
  new CustomerApiException('Sunucudan beklenmeyen yanıt geldi. Lütfen tekrar dene.', {}, { cause });

/** In the words of the vehicle owner's side; faults of the app itself stay what they are. */
export function throwCustomerError(error: unknown): never {
  if (error instanceof FormatError) throw unexpected(error);
  if (error instanceof CustomerApiException) throw error;
  if (error instanceof MessageError) throw new CustomerApiException(error.message, {}, { cause: error });
  if (!(error instanceof HttpError)) throw error;
  if (error.status !== undefined) throw CustomerApiException.fromBody(error.status, error.body, { cause: error });
  const message = 'Sunucuya ulaşılamadı. İnternet bağlantını kontrol edip tekrar dene.';
  throw new CustomerApiException(message, { code: 'network' }, { cause: error });
}

export const customerApi = requests(throwCustomerError, { client: customerClient });

/** For what vehicle owners see without an account. */
export const publicApi = requests(throwCustomerError, { client: publicClient });

/** Says whose account it is. */
export function bearer(token: string): HttpOptions;
export function bearer(token: string, act: Act): Act;
export function bearer(token: string, act?: Act): HttpOptions {
  return { ...act, headers: { ...act?.headers, Authorization: `Bearer ${token}` } };
}

/** `takes` in a vehicle owner's name. */
export const takesBy = (token: string, find: (token: string) => Promise<unknown>): Act =>
  bearer(
    token,
    takes(({ headers }) => find(headers.get('Authorization')!.slice('Bearer '.length))),
  );

/** The record of a list that a lost reply would have held, as that reply. */
export function replyAmong(records: unknown, isIt: (record: JsonObject) => boolean): { data: JsonObject } | undefined {
  const data = listOf(records, onlyObject).find(isIt);
  return data && { data };
}

/** Tells the record that a lost reply was about from those that were `known` before. */
export const isNewTo =
  (known: readonly number[]) =>
  ({ id }: { readonly id?: unknown }): boolean =>
    !known.includes(onlyInteger(id) ?? 0);

/** What a reply holds. Nothing in an empty one, which confirms a write as well. */
export const replyData = (reply: unknown): unknown => onlyObject(reply)?.data;

/** What a reply has to hold. */
export function expected<T>(value: T | undefined): T {
  if (value === undefined) throw unexpected(new FormatError('the reply lacks its record'));
  return value;
}

/** A file, with the type that the server gives it. */
export async function customerFile(url: string, token: string): Promise<Blob> {
  const { data, header } = await customerClient()
    .get(url, { ...bearer(token), responseType: 'blob' })
    .catch(throwCustomerError);
  if (!(data instanceof Blob) || data.size === 0) {
    throw new CustomerApiException('Dosya indirilemedi. Lütfen tekrar dene.');
  }
  const type = header('Content-Type');
  if (type?.startsWith('text/')) throw unexpected(new FormatError('a page in place of a file'));
  return new Blob([data], { type });
}

/** What the server says to a good end, else `fallback`. */
export function messageIn(body: unknown, fallback: string): string {
  return onlyFilledText(onlyObject(body)?.message) ?? fallback;
}
