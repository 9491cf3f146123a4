import { keyOf } from '~/core/container/keyOf';

/**
 * Makes records that can neither be changed nor taken back, such as an order of goods. After a failure, nobody knows
 * whether there is one: who then asks for the same gets that one, and who asks for something else gets another.
 */
export function newEachWish<Data, Made>(
  create: (data: Data, idempotencyKey: string) => Promise<Made>,
): (data: Data) => Promise<Made> {
  const unanswered = new Map<string, string>();
  return async (data) => {
    const wish = keyOf(data);
    const key = unanswered.get(wish) ?? crypto.randomUUID();
    unanswered.set(wish, key);
    const made = await create(data, key);
    unanswered.delete(wish);
    return made;
  };
}
