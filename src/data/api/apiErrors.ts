import { HttpError } from '~/core/network/HttpError';
import { MessageError, StateError } from '~/core/utils/errors';
import { fieldMessage } from '~/core/utils/errorText';
import { isObject, text } from '~/core/utils/json';

const TOO_MANY_TRIES = 'Çok fazla deneme yaptınız. Lütfen birkaç dakika sonra tekrar deneyin.';

function messageOf({ status, body }: HttpError, fallback: string): string {
  if (status === 429) return TOO_MANY_TRIES;
  if (!isObject(body)) return fallback;
  return fieldMessage(body.errors) || (status === 422 && text(body.message)) || fallback;
}

/** Turns a refused request into its sentence for the user: what the server says about a field, else `fallback`. */
export function throwApiMessage(error: unknown, fallback: string): never {
  if (!(error instanceof HttpError)) throw error;
  throw new MessageError(messageOf(error, fallback), { cause: error });
}

/** Lets the server's own sentence through where it refuses by its rules; any other error stays what it is. */
export function throwOpsError(error: unknown): never {
  const refused = error instanceof HttpError && (error.status === 403 || error.status === 422);
  if (refused && isObject(error.body) && typeof error.body.message === 'string') {
    throw new StateError(error.body.message, { cause: error });
  }
  throw error;
}
