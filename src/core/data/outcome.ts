import { errorChain } from '~/core/utils/errors';
import { onlyObject, text } from '~/core/utils/json';
import { REPEATED, replyIn } from '../network/HttpError';

const codeIn = (body: unknown) => text(onlyObject(body)?.code);

const GONE = 'idempotent_resource_gone';

/** What an earlier attempt has made was deleted since: its key makes nothing any more. */
export const isGone = (error: unknown): boolean => codeIn(replyIn(error)?.body) === GONE;

/** An earlier attempt has arrived after all, and it said something else. */
export const isPayloadMismatch = (error: unknown): boolean =>
  codeIn(replyIn(error)?.body) === 'idempotency_payload_mismatch';

/** The server has said no, or was never asked: there is no such record. */
export function isRefusal(error: unknown): boolean {
  const reply = replyIn(error);
  if (!reply) return !errorChain(error).some(({ name }) => name === 'FormatError' || name === 'SyntaxError');
  const { status = 0, body } = reply;
  if (status === 409) return !isAboutKey(body);
  return status >= 400 && status < 500 && status !== 408;
}

/** An earlier attempt stands in the way, and not one whose record has been deleted since. */
function isAboutKey(body: unknown): boolean {
  const code = codeIn(body);
  return code.startsWith('idempoten') && code !== GONE;
}

/** It was turned away at the door, so nobody has looked whether an earlier attempt has made the record. */
function isUnread(error: unknown): boolean {
  return [401, 419, 428, 429].includes(replyIn(error)?.status ?? 0);
}

/**
 * Whether a key has done its work although the request failed: there is no such record, nor one from an earlier
 * attempt.
 */
export const isSettled = (error: unknown, isRepeated: boolean): boolean =>
  isRefusal(error) && !((isRepeated || replyIn(error)?.extra[REPEATED] === true) && isUnread(error));
