import { goneError, isRefusal } from './outcome';

/** Begins before an attempt. What it gives finds the record that the attempt has made, if there is one. */
export type Seek<Data, Made> = (data: Data) => () => Promise<Made | undefined>;

interface Records<Data, Made> {
  /** Those that the page shows. */
  readonly known: (data: Data) => readonly Made[] | undefined;
  /** Those that the server has by now. */
  readonly load: (data: Data) => Promise<readonly Made[]>;
  readonly isOf: (record: Made, data: Data) => boolean;
}

/** Looks for a record that says the same, and that was not known before the attempt: no phone's clock can be trusted. */
export function seekAmong<Data, Made extends { readonly id?: unknown }>({
  known,
  load,
  isOf,
}: Records<Data, Made>): Seek<Data, Made> {
  return (data) => {
    const others = new Set(known(data)?.map(({ id }) => id));
    return async () => (await load(data)).find((record) => !others.has(record.id) && isOf(record, data));
  };
}

interface Attempt<Made> {
  readonly outcome: Promise<Made>;
  readonly find: () => Promise<Made | undefined>;
}

/**
 * Stands in for a server that knows no idempotency keys: whoever repeats an attempt that got no answer is given what that
 * has made, and nothing is sent again before somebody has looked.
 */
export function lookFirst<Data, Made>(
  create: (data: Data, idempotencyKey: string) => Promise<Made>,
  seek: Seek<Data, Made>,
) {
  const attempts = new Map<string, Attempt<Made>>();

  async function send(data: Data, key: string, find: Attempt<Made>['find']): Promise<Made> {
    try {
      return await create(data, key);
    } catch (error) {
      const made = isRefusal(error) ? undefined : await find().catch(() => undefined);
      return made ?? Promise.reject(error);
    }
  }

  return async (data: Data, key: string): Promise<Made> => {
    const earlier = attempts.get(key);
    if (earlier) {
      const made = await earlier.outcome.catch(earlier.find);
      attempts.delete(key);
      return made ?? Promise.reject(goneError());
    }
    const find = seek(data);
    const outcome = send(data, key, find);
    attempts.set(key, { outcome, find });
    const made = await outcome;
    attempts.delete(key);
    return made;
  };
}
