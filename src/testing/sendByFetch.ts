/*
 * Turns a function like `fetch` into a transport that reads the whole body before it returns. A
 * status such as 500 comes back as a reply; only what throws, in the call or while reading,
 * becomes an `HttpError`.
 */
import { HttpError, type HttpErrorKind, isSocketError } from '~/core/network/HttpError';
import { errorType } from '~/core/utils/errors';
import type { HttpRequest, Transport } from '~/data/api/HttpRequest';

/** Has a function such as that of the stand-in backend answer all requests. */
export const sendByFetch =
  (answer: typeof fetch): Transport =>
  async (request) => {
    try {
      const reply = await answer(request.url, request);
      const data = await (request.responseType === 'blob' ? reply.blob() : reply.text());
      return { status: reply.status, header: (name) => reply.headers.get(name) ?? undefined, data };
    } catch (cause) {
      throw new HttpError(kindOf(cause, request), { extra: request.extra, cause });
    }
  };

function kindOf(error: unknown, { signal }: HttpRequest): HttpErrorKind {
  // Comes first: once the signal is aborted, whatever error follows counts as a cancellation.
  if (signal?.aborted) return 'cancel';
  if (isSocketError(error)) return 'connectionError';
  return errorType(error) === 'TimeoutError' ? 'receiveTimeout' : 'unknown';
}
