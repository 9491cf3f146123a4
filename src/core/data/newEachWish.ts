import { keyOf } from '~/core/container/keyOf';
import { isGone } from './outcome';

/**
 * Makes records that can neither be changed nor taken back, such as an order of goods. After a failure, nobody knows
 * whether there is one: who then asks for the same gets that one, and who asks for something else gets another.
 */
export function newEachWish<Data, Made>(
  create: (data: Data, idempotencyKey: string) => Promise<Made>,
  newKey: () => string = () => crypto.randomUUID(),
): (data: Data) => Promise<Made> {
  const unanswered = new Map<string, string>();
  return async function make(data) {
    const wish = keyOf(data);
    const key = unanswered.get(wish) ?? newKey();
    unanswered.set(wish, key);
    try {
      const made = await create(data, key);
      unanswered.delete(wish);
      return made;
    } catch (error) {
      if (!isGone(error)) throw error;
      unanswered.delete(wish);
      return make(data);
    }
  };
}
