import type { AxiosRequestConfig } from 'axios';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { HttpError } from '~/core/network/HttpError';
import { FormatError } from '~/core/utils/errors';
import { filledText, onlyObject, onlyText } from '~/core/utils/json';
import { customerClient } from './openClients';
import { requests } from './requests';

/** The vehicle owner's side is given a little longer. */
const RECEIVE_MS = 25_000;

/** The reply is good and does not hold what it should, so nobody knows what the server has done. */
const unexpected = (cause: FormatError) =>
  new CustomerApiException('Sunucudan beklenmeyen yanıt geldi. Lütfen tekrar dene.', {}, { cause });

/** In the words of the vehicle owner's side; faults of the app itself stay what they are. */
export function throwCustomerError(error: unknown): never {
  if (error instanceof FormatError) throw unexpected(error);
  if (!(error instanceof HttpError)) throw error;
  if (error.status !== undefined) throw CustomerApiException.fromBody(error.status, error.body, { cause: error });
  const message = 'Sunucuya ulaşılamadı. İnternet bağlantını kontrol edip tekrar dene.';
  throw new CustomerApiException(message, { code: 'network' }, { cause: error });
}

export const customerApi = requests(throwCustomerError, { client: customerClient });

export const withHeaders = (headers: Record<string, string>): AxiosRequestConfig => ({
  headers,
  receiveMs: RECEIVE_MS,
  // A video may have to go over a slow line.
  sendsPatiently: true,
});

/** Says whose account it is, and with a key that a repetition makes nothing new. */
export const bearer = (token: string, idempotencyKey?: string): AxiosRequestConfig =>
  withHeaders({
    Authorization: `Bearer ${token}`,
    ...(idempotencyKey && { 'Idempotency-Key': idempotencyKey }),
  });

/** What a reply holds. Nothing in an empty one, which confirms a write as well. */
export const replyData = (reply: unknown): unknown => onlyObject(reply)?.data;

/** What a reply has to hold. */
export function expected<T>(value: T | undefined): T {
  if (value === undefined) throw unexpected(new FormatError('the reply lacks its record'));
  return value;
}

function decoded(body: unknown): unknown {
  if (!(body instanceof ArrayBuffer)) return body;
  try {
    return JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(body));
  } catch {
    return undefined;
  }
}

/** A file, with the type that the server gives it. */
export async function customerFile(url: string, token: string, options?: AxiosRequestConfig): Promise<Blob> {
  const request = { ...options, ...bearer(token), responseType: 'arraybuffer' as const, url };
  const { data, headers } = await customerClient()
    .request(request)
    .catch((error: unknown) => {
      if (!(error instanceof HttpError) || error.status === undefined) return throwCustomerError(error);
      throw CustomerApiException.fromBody(error.status, decoded(error.body), { cause: error });
    });
  if (!(data instanceof ArrayBuffer) || data.byteLength === 0) {
    throw new CustomerApiException('Dosya indirilemedi. Lütfen tekrar dene.');
  }
  const type = onlyText(headers['content-type']);
  if (type?.startsWith('text/')) throw unexpected(new FormatError('a page in place of a file'));
  return new Blob([data], { type });
}

/** What the server says to a good end, else `fallback`. */
export function customerMessage(body: unknown, fallback: string): string {
  const said = onlyText(onlyObject(body)?.message);
  return filledText(said) ? (said ?? fallback) : fallback;
}
