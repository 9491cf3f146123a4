import { replyIn } from '~/core/network/HttpError';
import { repeatLost } from '~/core/network/repeatLost';
import { isRouteMissing } from '~/core/utils/errorText';
import { onlyObject, text } from '~/core/utils/json';
import type { Act } from './HttpRequest';

/** Changes nothing that anybody would mind twice, such as a sign-in or a link that is asked for. */
export const asks: Act = { way: (attempt) => repeatLost(attempt) };

/** Says how something has to be from now on: it may arrive twice. */
export const sets: Act = asks;

/** Writes over a record that was read right before. Who sends it again reads it again first: see `writeOnTop`. */
export const edits: Act = { way: (attempt) => attempt(false) };

/**
 * Makes something new. The server recognises a repetition by its key, and answers with what it made the first time:
 * whoever may ask again keeps one key for one wish. Without a key, it is sent once.
 */
export const creates = (idempotencyKey: string | undefined): Act =>
  idempotencyKey ? { ...sets, headers: { 'Idempotency-Key': idempotencyKey } } : edits;

/** Takes something away. What is missing has gone already. */
export const removes: Act = {
  way: (attempt) =>
    repeatLost(attempt).catch((error) => {
      const { status, body } = replyIn(error) ?? {};
      if (status !== 404 || isRouteMissing(text(onlyObject(body)?.message))) throw error;
      return { status: 404, header: () => undefined, data: undefined };
    }),
};
