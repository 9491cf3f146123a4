import { HttpError, isAgainstRules, replyIn } from '~/core/network/HttpError';
import { StateError } from '~/core/utils/errors';
import { fieldMessage, readable } from '~/core/utils/errorText';
import { type JsonObject, onlyObject, trimmed } from '~/core/utils/json';

const TOO_MANY_TRIES = 'Çok fazla deneme yaptınız. Lütfen birkaç dakika sonra tekrar deneyin.';

/**
 * Gives the failures that `isExplained` names the first of the `candidates` that somebody can read. Without any, and
 * for all others, the error stays as it is, for `errorText` to word.
 */
export const explained =
  (
    isExplained: (reply: HttpError) => boolean,
    candidates: (body: JsonObject, reply: HttpError) => readonly unknown[],
  ) =>
  (error: unknown): never => {
    if (!(error instanceof HttpError) || !isExplained(error)) throw error;
    const sentence = readable(...candidates(onlyObject(error.body) ?? {}, error));
    throw sentence ? new StateError(sentence, { cause: error }) : error;
  };

export const isClientError = ({ status = 0 }: HttpError): boolean => status >= 400 && status < 500;

/** What the server says about the first field, then its summary. `otherwise` stands in where there is none. */
export const said = ({ errors, message }: JsonObject, otherwise?: string): readonly unknown[] => [
  fieldMessage(errors),
  trimmed(message) ?? otherwise,
];

/** The workshop's rules speak against something. */
export const throwOpsError = explained(isAgainstRules, (body) => said(body));

/** Somebody's account or password: whatever happens, `fallback` says what has not been done. */
export function throwApiMessage(error: unknown, fallback: string): never {
  return explained(
    () => true,
    ({ errors, message }, { status }) =>
      status === 429 ? [TOO_MANY_TRIES] : [fieldMessage(errors), status === 422 ? message : undefined, fallback],
  )(error);
}

/** The server knows no such account, password, code or session, or no longer. */
export const isUnknown = (error: unknown): boolean => [401, 404, 422].includes(replyIn(error)?.status ?? 0);

/** For who looks by signing in. Too many attempts, or a lost connection, say nothing. */
export const noneIfUnknown = (error: unknown): undefined | Promise<never> =>
  isUnknown(error) ? undefined : Promise.reject(error);

/** What a good reply says of what was done. */
export const ownSentence = (reply: unknown): string | undefined => readable(onlyObject(reply)?.message);
