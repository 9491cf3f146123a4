import { HttpError, isAgainstRules } from '~/core/network/HttpError';
import { MessageError, StateError } from '~/core/utils/errors';
import { fieldMessage, looksTechnical } from '~/core/utils/errorText';
import { isObject, onlyFilledText, onlyObject } from '~/core/utils/json';

const TOO_MANY_TRIES = 'Çok fazla deneme yaptınız. Lütfen birkaç dakika sonra tekrar deneyin.';

/** What the server says of its rules, in a sentence that is fit to be shown. */
export function ownSentence(body: unknown): string | undefined {
  const sentence = onlyFilledText(onlyObject(body)?.message);
  return sentence && !looksTechnical(sentence) ? sentence : undefined;
}

function messageOf({ status, body }: HttpError, fallback: string): string {
  if (status === 429) return TOO_MANY_TRIES;
  if (!isObject(body)) return fallback;
  return fieldMessage(body.errors) || (status === 422 && ownSentence(body)) || fallback;
}

/** Turns a refused request into its sentence for the user: what the server says about a field, else `fallback`. */
export function throwApiMessage(error: unknown, fallback: string): never {
  if (!(error instanceof HttpError)) throw error;
  throw new MessageError(messageOf(error, fallback), { cause: error });
}

/**
 * Lets the server's own sentence through where it refuses by its rules and has nothing more to say. What it says about
 * fields or in a code stays with the error, for `errorText` to word.
 */
export function throwOpsError(error: unknown): never {
  if (!isAgainstRules(error)) throw error;
  const { errors, code } = onlyObject(error.body) ?? {};
  const sentence = errors || code ? undefined : ownSentence(error.body);
  throw sentence ? new StateError(sentence, { cause: error }) : error;
}

/** The server refuses, and says why in its summary: that sentence reaches the user. */
export function throwRefusal(error: unknown): never {
  const { status = 0, body } = error instanceof HttpError ? error : {};
  const sentence = status >= 400 && status < 500 ? ownSentence(body) : undefined;
  throw sentence ? new MessageError(sentence, { cause: error }) : error;
}

/**
 * Lets through what the server says about the first field, else in its summary, where `isExplained` takes the status for
 * one that comes with an explanation. `fallback` stands in for a server that says nothing; without it, and for words that
 * nobody should read, the error stays, for `errorText` to word.
 */
export const throwExplained =
  (isExplained: (status: number) => boolean, fallback = '') =>
  (error: unknown): never => {
    if (!(error instanceof HttpError) || !isExplained(error.status ?? 0)) throw error;
    const { errors, message } = onlyObject(error.body) ?? {};
    const sentence = fieldMessage(errors) || onlyFilledText(message) || fallback;
    throw sentence && !looksTechnical(sentence) ? new StateError(sentence, { cause: error }) : error;
  };
