import { isConnectionError } from '../network/HttpError';
import { repeatLost } from '../network/repeatLost';
import { inTurn } from '../utils/inTurn';
import { isRefusal } from './outcome';

/** What names a record: its kind, and its id where there are several. */
type RecordName = readonly [kind: object, id?: unknown];

/** Of all records that this run of the app has written into. */
const turns = new Map<object, Map<unknown, ReturnType<typeof inTurn>>>();

export const forgetTurns = (): void => turns.clear();

function turnAt([kind, id]: RecordName): ReturnType<typeof inTurn> {
  const ofKind = turns.get(kind) ?? new Map<unknown, ReturnType<typeof inTurn>>();
  const turn = ofKind.get(id) ?? inTurn();
  turns.set(kind, ofKind.set(id, turn));
  return turn;
}

/**
 * Writes into a record what is missing there. Whoever has left a page while it was saving may change the same record on
 * the next: neither looks at it before the other has written.
 */
export const writeInto = <Now, T>(record: RecordName, ...steps: Parameters<typeof writeOnTop<Now, T>>): Promise<T> =>
  turnAt(record)(() => writeOnTop(...steps));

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
