import { isConnectionError } from '../network/HttpError';
import { repeatLost } from '../network/repeatLost';
import { isRefusal } from './outcome';

/**
 * For a write that the server would not recognise the second time. Before each attempt, `look` sees how things stand,
 * and `write` gives a function that sends what is missing; where nothing is, the answer itself. `wasSent` tells it that
 * an earlier attempt may have arrived.
 *
 * Where nobody knows what became of the last one, such as after a time-out, one more look decides. What it finds in the
 * place of the change is told by `write`.
 */
export async function writeOnTop<Now, T>(
  look: () => Promise<Now>,
  write: (now: Now, wasSent: boolean) => Awaited<T> | (() => Promise<T>),
): Promise<T> {
  let wasSent = false;
  let isSending = false;
  const attempt = async () => {
    isSending = false;
    const rest = write(await look(), wasSent);
    if (!isSend(rest)) return rest;
    isSending = true;
    wasSent = true;
    return rest();
  };
  try {
    return await repeatLost(attempt, (error) => isSending && isConnectionError(error));
  } catch (error) {
    if (!isSending || isRefusal(error)) throw error;
    const now = await look().catch(() => Promise.reject(error));
    const rest = write(now, wasSent);
    return isSend(rest) ? Promise.reject(error) : rest;
  }
}

const isSend = <T>(rest: T | (() => Promise<T>)): rest is () => Promise<T> => typeof rest === 'function';
